using GaleFront.Game.Data.Cards;

namespace GaleFront.Game.Battle.Units.Components;

/// <summary>A timed bonus to a stat.</summary>
public sealed record StateBonus(int _id, StatType _type, float _value, int _time);
