namespace GaleFront.Game.Battle.Core;

/// <summary>The battle's manager host: finds each part of the battle in the scene, or makes it from its template.</summary>
public sealed partial class BattleManager : Manager
{
    private static BattleManager? instance;

    public static BattleManager? Instance
    {
        get
        {
            if (!instance.IsAlive() && (instance = Scenes.Find<BattleManager>()) == null)
            {
                Log.Error("<color=red>ERROR. </color>Need Instantiate BattleManager!");
            }

            return instance;
        }
    }

    /// <summary>A part that the battle cannot do without.</summary>
    public static T Obtain<T>(Node? parrent = null) where T : Component =>
        Instance?.InstanceManager<T>(parrent) ?? throw new InvalidOperationException($"The battle scene has no {typeof(T).Name}.");
}
