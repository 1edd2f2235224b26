using GaleFront.Game.Core.Formatting;
using GaleFront.Game.Core.Sprites;

namespace GaleFront.Game.UI.Progress.Tasks;

/// <summary>A reward that stands in the world: its picture over its amount.</summary>
public sealed class MissionRewardItem : Component
{
    private Label amountText = null!;

    public int Sid { get; set; }

    public SpriteRenderer Icon { get; set; } = null!;

    /// <summary>One world unit across.</summary>
    public static MissionRewardItem Build()
    {
        var node = new Node(nameof(MissionRewardItem));
        var item = node.Add(new MissionRewardItem { Icon = node.Add(new SpriteRenderer { Facing = SpriteFacing.Billboard }) });
        return item.Holding(Kit.WorldCanvas(1, Kit.Heading().At(Anchor.Center, 0, -68).Into(out item.amountText)));
    }

    public void Init(int sid, int amount)
    {
        Sid = sid;
        amountText.Text = IntegerCut.CutInteger(amount);
        LoadIcon();
    }

    /// <summary>A picture that is not there yet is asked for again when the next atlas is ready.</summary>
    public void LoadIcon()
    {
        DownloadTextureList.OnPackAtlas -= LoadIcon;
        Icon.Color = Color.White;
        Icon.Sprite = ManagerUtility.Sprite.GetRewardSprite(Sid);
        if (Icon.Sprite == ManagerUtility.Sprite.ErrorSprite)
        {
            DownloadTextureList.OnPackAtlas += LoadIcon;
        }
    }

    protected override void WhenDestroyed() => DownloadTextureList.OnPackAtlas -= LoadIcon;
}
