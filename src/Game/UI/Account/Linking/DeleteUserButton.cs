namespace GaleFront.Game.UI.Account.Linking;

/// <summary>Takes its node away as soon as it is made: no screen may offer to delete an account.</summary>
public sealed class DeleteUserButton : Component
{
    protected override void WhenCreated() => Node.Destroy();
}
