/*
 * Gathers the sound names used in code and unit templates and checks that the sound library has a
 * recipe for each.
 */
using GaleFront.Engine.Audio;

namespace GaleFront.Game.Tests.Lint;

public sealed class SoundLint
{
    [Fact]
    public Task Every_sound_in_code_and_templates_has_a_recipe() => Isolated.Run(() =>
    {
        // A recipe in a playlist is known by the playlist's name, not by its own.
        var known = SoundLibrary.Recipes.Select(recipe => recipe.Playlist ?? recipe.Name).ToHashSet();
        // A weapon without a sound of its own falls back to its key, so "rifle" needs Shot_rifle.
        var shots = UnitTemplates.Weapons.Select(weapon => new Mention($"Shot_{weapon.Value.Sound ?? weapon.Key}", $"weapons.json {weapon.Key}"));

        Sources.In("src", "SoundNames.cs", @"= (?:nameof\(|"")(\w+)")
            .Concat(Sources.InCode(@"(?:PlaySfx\w*|PlayAmbient|StopSoundGroup|Sounds\.Play)\(""(\w+)"""))
            .Concat(Sources.InCode("\"((?:Shot|Hit|Support)_\\w+)\""))
            .Concat(Sources.In("content/data/templates", "bullets.json", "\"sound\": \"(\\w+)\""))
            .Concat(Sources.In("content/data/templates", "supports.json", "\"strikeSound\": \"(\\w+)\""))
            .Concat(shots)
            .MustExist("sound", known.Contains);
    });
}
