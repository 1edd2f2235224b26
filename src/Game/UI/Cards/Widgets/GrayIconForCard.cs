using GaleFront.Game.UI.Framework.Items;

namespace GaleFront.Game.UI.Cards.Widgets;

/// <summary>Marks an icon as the grey one of a card.</summary>
public sealed class GrayIconForCard : ImageItemUI;
