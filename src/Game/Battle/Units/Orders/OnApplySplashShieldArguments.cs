using GaleFront.Game.Net.Realtime;

namespace GaleFront.Game.Battle.Units.Orders;

/// <summary>Makes splash reach one soldier only, for the rest of the unit's life.</summary>
public sealed class OnApplySplashShieldArguments() : OrderArgumentBase(MessageType.MUnit.SplashShieldReceive);
