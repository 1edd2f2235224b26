/*
 * Holds the products on sale and finds one by its id.
 */
namespace GaleFront.Game.StandIns;

public sealed class IAPManager
{
    public static Action? OnInitializedManager;
    public bool Initialized { get; set; }
    public Product[]? Products { get; set; }
    /// <summary>
    /// Null when there is no product list or no product has this id.
    /// </summary>
    public Product? GetProductById(string id) => Products?.FirstOrDefault(product => product.Id == id);
}
