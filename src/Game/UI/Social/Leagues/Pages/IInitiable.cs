namespace GaleFront.Game.UI.Social.Leagues.Pages;

/// <summary>A part of a page that is told what to show.</summary>
public interface IInitiable
{
    void Init(object param);
}
