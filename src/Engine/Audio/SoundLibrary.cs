using GaleFront.Engine.Audio.Synthesis;

namespace GaleFront.Engine.Audio;

/// <summary>The recipes in content/sounds.</summary>
public static class SoundLibrary
{
    public static IReadOnlyList<Recipe> Recipes => field ??= [.. Content.List("sounds").SelectMany(path => Recipe.Parse(Content.ReadText(path), path))];

    /// <summary>Makes every recipe known by its name, events and playlist. Nothing is synthesised until a mixer wants it.</summary>
    public static void Register(IReadOnlyList<Recipe> recipes)
    {
        foreach (var recipe in recipes.Where(recipe => recipe.Playlist == null))
        {
            Sounds.Define(new SoundGroup(recipe.Name, recipe.Bus, recipe.Seconds / (1 - recipe.PitchVariation), recipe.Loops));
            foreach (var eventName in recipe.Events)
            {
                Sounds.DefineEvent(eventName, recipe.Name);
            }
        }

        foreach (var playlist in recipes.Where(recipe => recipe.Playlist != null).GroupBy(recipe => recipe.Playlist!, recipe => recipe.Name))
        {
            Music.Define(playlist.Key, [.. playlist]);
        }
    }
}
