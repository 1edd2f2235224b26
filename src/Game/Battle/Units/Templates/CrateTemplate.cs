using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Templates;

/// <summary>An entry of crates.json: the look of one kind of bonus.</summary>
/// <param name="Glow">The colour of the light on the ground under it.</param>
/// <param name="RemoveDelay">The seconds that it takes to leave.</param>
public sealed record CrateTemplate(MapBonusDropType Bonus, string Model, string Icon, Color Glow, float RemoveDelay);
