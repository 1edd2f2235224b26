namespace GaleFront.Game.StandIns;

public sealed class WindowChestOpen : Window;
