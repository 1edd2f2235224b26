/*
 * Lays out the mode entries that are allowed now and keeps track of the chosen one. Enabling the
 * strip runs Init, which collects the entries, chooses the remembered mode and tells listeners
 * through the static event. A tutorial step runs it again with a fresh list, and ChangeGameMode
 * picks an entry by its place in that list.
 */
using GaleFront.Game.Core.Levels;
using GaleFront.Game.Core.Persistence;

namespace GaleFront.Game.UI.Home;

/// <summary>The strip of the game modes that the tutorial has opened so far, and the one chosen among them.</summary>
public sealed class GameModeController : Component
{
    private readonly List<ModeItem> modeItems = [];
    private bool isInited;

    public static event Action<GameModeType>? OnGameModeChanged;

    public GameModeType GameModeType { get; private set; }

    private static LocalGameSettingsData Settings => LocalPlayerDataManager.Instance.LocalGameSettingsData;

    public static GameModeController Build() =>
        Kit.Widget(new GameModeController(), ModeItem.Build(new ModeItem())).Size(ModeItem.Width, 64).On(PanelStyle.Well).With(new ClipMask());

    public void Init()
    {
        if (!isInited)
        {
            modeItems.Clear();
            foreach (var item in GetAllInChildren<ModeItem>(includeInactive: true))
            {
                item.SetActive(item.IsEnabled);
                if (item.IsEnabled)
                {
                    // The count before the add is the entry's place, so the first gets 0, and
                    // ChangeGameMode expects the same number as its index.
                    item.Init(modeItems.Count);
                    modeItems.Add(item);
                }
            }

            isInited = true;
        }

        // Falls back on the first entry when the remembered mode is not on offer, so at least one
        // must be enabled. The event goes out even if the mode stays the same.
        Choose((modeItems.Find(item => item.ItemMode == Settings.LastGameMode) ?? modeItems[0]).ItemMode);
    }

    public void ReInit()
    {
        isInited = false;
        // Must precede Init, which reads LastGameMode.
        Settings.ChangePostTutorialLastGameMode();
        Init();
    }

    public void ChangeGameMode(int modeIndex)
    {
        if (modeItems[modeIndex].ItemMode != GameModeType)
        {
            Choose(modeItems[modeIndex].ItemMode);
        }
    }

    protected override void WhenEnabled()
    {
        ManagerUtility.EventManager.OnTutorialStepUpdate += ReInit;
        Init();
    }

    protected override void WhenDisabled() => ManagerUtility.EventManager.OnTutorialStepUpdate -= ReInit;

    private void Choose(GameModeType mode)
    {
        GameModeType = mode;
        OnGameModeChanged?.Invoke(mode);
    }
}
