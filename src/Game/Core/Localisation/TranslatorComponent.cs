namespace GaleFront.Game.Core.Localisation;

/// <summary>Keeps the label on its node showing a key's text in the present language.</summary>
public sealed class TranslatorComponent : Component
{
    public string translateId = "";

    protected override void WhenEnabled()
    {
        Refresh();
        Lang.OnLanguageChanged += Refresh;
    }

    protected override void WhenDisabled() => Lang.OnLanguageChanged -= Refresh;

    private void Refresh() => Require<Label>().Text = TextTranslate.GetTextByPath(translateId);
}
