namespace GaleFront.Game.Core;

/// <summary>Anything updated once per frame by the updater it registered with.</summary>
public interface IUpdateComponent
{
    void OnUpdate();
}
