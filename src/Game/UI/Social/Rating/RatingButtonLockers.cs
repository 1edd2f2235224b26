namespace GaleFront.Game.UI.Social.Rating;

/// <summary>Holds the rating's tab of clans.</summary>
public sealed class ClansRatingButtonLocker(Image lockIconImage) : TabButtonLocker(lockIconImage);

/// <summary>Holds the archive's tab, for a game that has no past seasons to show.</summary>
public sealed class ArchiveRatingButtonLocker(Image lockIconImage) : TabButtonLocker(lockIconImage);
