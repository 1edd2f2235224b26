/*
 * Listens to the game in two ways: a Tape mixes each frame's sound into a list of levels, and
 * Sounds.IsPlaying tells which named sounds are running. The long battle test needs the Tape,
 * created before the battle is dealt, because its last checks look back over all the levels and
 * names gathered since. The ambience test only asks what is playing at three moments. The weapon
 * test starts no battle: it renders the recipes directly and compares three measurements of each
 * clip.
 */
using GaleFront.Engine.Audio;
using GaleFront.Engine.Audio.Mixing;
using GaleFront.Engine.Audio.Synthesis;
using GaleFront.Game.Core.Sound;
using GaleFront.Game.Tests.Battle.Units;
using static GaleFront.Game.Battle.Core.FractionType;
using static GaleFront.Harness.Sid;

namespace GaleFront.Game.Tests.Battle;

/// <summary>A battle as it comes out of the mixer.</summary>
public sealed class SoundTrackTests
{
    // Cells of the crossing, which is 22 wide.
    private const int West = 139, East = 144, North = 205, Row = 22;

    [Fact]
    public Task A_battle_has_music_and_every_cue_and_does_not_clip() => TestGame.Run(game =>
    {
        var tape = new Tape();
        TestBattles.MountEverything();
        TestBattles.ChooseDeck(Walker, Suppressors, Riflemen, Rocketmen, Buggy, Tank, Barrage, Gyrocopters);
        var battle = game.Deal(game.LoadBattle(MapLayout.Read("Map_Steppe_Crossing")), Riflemen, Barrage, Buggy, Tank);

        // Effects are muted first so that the music is measured alone; with the playlists muted
        // too, the mix must fall to exactly 0. Both are switched on again before the fight, or no
        // cue could be heard.
        SoundUtils.MuteAllSfx();
        var music = tape.LoudnessAfterFade(game);
        SoundUtils.MuteAllPlaylists();
        Assert.Equal(0, tape.LoudnessAfterFade(game));
        Assert.InRange(music, 0.03f, 0.2f);
        SoundUtils.UnmuteAllSfx();
        SoundUtils.UnmuteAllPlaylists();

        int[] army = [Riflemen, Rocketmen, Tank, Buggy];
        foreach (var (rank, sid) in army.Index())
        {
            // Ranks 0 to 3 put Red on 139, 138, 161 and 160, and Blue on 144, 145, 166 and 167:
            // two rows of two a side, each squad sent towards the other side's front cell.
            battle.CreateUnit(Red, sid, West + rank / 2 * Row - rank % 2, East, 1);
            battle.CreateUnit(Blue, sid, East + rank / 2 * Row + rank % 2, West, 1);
        }

        game.DragCard(battle.Card(Barrage), East);
        game.Pass(15);
        // With the squads gone, nothing contests the spots when a Blue tank is put on each. The
        // list is built before the first kill, so the kills can't disturb the query they come
        // from.
        battle.Units.GetUnits(withBase: false).Where(UnitsController.IsSquad).ToList().ForEach(squad => squad.Kill());
        battle.Spots.spots.Select(spot => spot.SpotPosition[0]).ToList().ForEach(cell => battle.CreateUnit(Blue, Tank, cell, cell, 1));
        game.WaitUntil("the hero", () => battle.PlayerHand!.HeroCardItem.Interactable);
        game.DragCard(battle.PlayerHand!.HeroCardItem, North);

        var enemyBase = battle.GetPlayer(Blue)!.Base!;
        while (!battle.isBattleEnd)
        {
            // Quarter hits a second apart take the base down in steps, leaving time for the cues
            // of a damaged and burning base before the one of its destruction.
            enemyBase.Hit(enemyBase.Health.MaxValue / 4);
            game.Pass(1);
        }

        game.WaitForResult();
        game.Pass(2);

        string[] cues =
        [
            "Clock", "Go", "TaskWindowClose", "SquadSpawn", "UnitMove", "UnitDie", "Hit_small", "Hit_blast", "Support_Artillery", "SkillReady",
            "SkillUse", "SpotLost", "BigGunLost", "BigGunCapture", "BaseHit1", "BaseHit2", "BaseBurnLoop", "BaseDestroy", "Explosion", "Victory",
        ];
        Assert.Empty(cues.Except(tape.Heard));
        // Heard is a set, so this counts different shot sounds, not shots: at least four for the
        // four kinds of squad.
        Assert.True(tape.Heard.Count(name => name.StartsWith("Shot_")) >= army.Length, string.Join(' ', tape.Heard));
        Assert.False(Sounds.IsPlaying("BaseBurnLoop"));

        // The limiter keeps every sample in range; a mix that leant on it all the time would sound crushed all the same.
        Assert.InRange(tape.Levels.Max(), 0.5f, 0.99f);
        Assert.InRange(tape.Levels.Count(level => level > 0.99f * Mixer.Ceiling), 0, tape.Levels.Count / 1000);
    });

    [Fact]
    public Task The_land_is_heard_from_the_versus_screen_to_the_end_of_the_battle() => TestGame.Run(game =>
    {
        string[] lands = [SoundNames.MapAmbienceDesertLoop, SoundNames.MapAmbienceForestLoop];
        game.PressFight();
        game.Pass(2);
        // Assert.Single fails on none and on both, and returns the one that plays, which must
        // still be the one once the battle has loaded.
        var land = Assert.Single(lands, Sounds.IsPlaying);

        game.WaitForBattle();
        Assert.Equal(land, Assert.Single(lands, Sounds.IsPlaying));

        game.DecideBattle(won: true);
        Assert.DoesNotContain(lands, Sounds.IsPlaying);
    });

    [Fact]
    public Task No_two_weapons_sound_alike() => Isolated.Run(() =>
    {
        var shots = SoundLibrary.Recipes.Where(recipe => recipe.Name.StartsWith("Shot_"))
            .Select(recipe => (recipe.Name, Traits: TraitsOf(Synthesiser.Render(recipe)))).ToList();

        Assert.NotEmpty(shots);
        Assert.Empty(
            from one in shots
            from other in shots
            where string.CompareOrdinal(one.Name, other.Name) < 0 && Vector3.Distance(one.Traits, other.Traits) < 0.25f
            select (one, other));
    });

    /// <summary>How long a clip lasts, how late its weight falls and how bright it is, each in doublings.</summary>
    private static Vector3 TraitsOf(SoundClip clip)
    {
        // The loop starts at 1 because roughness needs the sample before. Moment over energy is
        // the average position of the energy, in samples. Roughness over energy is a squared
        // measure, hence the halved logarithm: samples that alternate between 1 and -1 differ by
        // 2, giving a ratio of 4 and a brightness of 1.
        var (energy, moment, roughness) = (0f, 0f, 0f);
        for (var i = 1; i < clip.Length; i++)
        {
            energy += clip[i].LengthSquared();
            moment += clip[i].LengthSquared() * i;
            roughness += (clip[i] - clip[i - 1]).LengthSquared();
        }

        return new Vector3(MathF.Log2(clip.Length), MathF.Log2(moment / energy), MathF.Log2(roughness / energy) / 2);
    }

    /// <summary>Takes the speaker's place from its creation on.</summary>
    private sealed class Tape
    {
        private readonly Mixer mixer = new(SoundLibrary.Recipes);
        /// <summary>
        /// Holds one frame's worth of samples, so that a second of game time adds about SampleRate
        /// levels.
        /// </summary>
        private readonly Vector2[] frame = new Vector2[Maths.RoundToInt(SoundClip.SampleRate * Frames.Length)];

        public Tape()
        {
            mixer.Ready.Wait();
            Frames.Stepped += Record;
        }

        public HashSet<string> Heard { get; } = [];

        /// <summary>The louder ear of each sample.</summary>
        public List<float> Levels { get; } = [];

        public float LoudnessAfterFade(TestGame game)
        {
            game.Pass(1.5f);
            // The root mean square of the last second only; the first half second of the wait,
            // where a fade may still be running, is left out.
            return MathF.Sqrt(Levels.TakeLast(SoundClip.SampleRate).Average(level => level * level));
        }

        private void Record()
        {
            mixer.Update();
            mixer.Mix(frame);
            Levels.AddRange(frame.Select(sample => MathF.Max(MathF.Abs(sample.X), MathF.Abs(sample.Y))));
            // A name stays in the set once it has been caught playing, so short cues can be
            // checked long after they stop.
            Heard.UnionWith(SoundLibrary.Recipes.Select(recipe => recipe.Name).Where(Sounds.IsPlaying));
        }
    }
}
