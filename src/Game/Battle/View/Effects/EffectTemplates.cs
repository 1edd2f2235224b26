/*
 * Turns each recipe in the JSON list into an asset item that carries a build function. The list is
 * parsed when Asset is called, while Build runs only when that function is invoked, and makes a
 * new root node each time. The effect component sits on the root, with the scaled model as its
 * child.
 */
using GaleFront.Game.Data.Assets;

namespace GaleFront.Game.Battle.View.Effects;

/// <summary>The effects of the battle, as content/data/templates/effects.json lists them.</summary>
public static class EffectTemplates
{
    private const string File = "data/templates/effects.json";

    public static EffectsAsset Asset() => new()
    {
        effects =
        [
            .. GameJson.Parse(Content.ReadText(File)).Select(GameJson.MapIgnoringCase<Recipe>)
                .Select(recipe => new EffectAssetItem(recipe.Model, recipe.Type, () => Build(recipe))),
        ],
    };

    private static Node Build(Recipe recipe)
    {
        var root = new Node(recipe.Type.ToString());
        var model = root.AddChild(Models.Build(recipe.Model));
        // The scale sits on the model because EffectObject.OnPop sets the root's scale back to
        // one.
        model.LocalScale = new Vector3(recipe.Scale);

        var effect = recipe.Toggle ? new EffectObjectToggle(model) : new EffectObject();
        (effect.effectType, effect.effectDuration, effect.removeDelay) = (recipe.Type, recipe.Duration, recipe.RemoveDelay);
        effect.screenShakes = recipe.Shakes;
        model.CollectInChildren(effect.particlesList, includeInactive: true);
        return root.Add(effect).Node;
    }

    private sealed class Recipe
    {
        public EffectType Type = EffectType.NotDefined;
        public string Model = "";
        public float Scale = 1;
        public float Duration = -1;
        public float RemoveDelay = 0;
        public bool Toggle = false;
        public List<ScreenShakeObject> Shakes = [];
    }
}
