using GaleFront.Game.UI.Framework.Windows;

namespace GaleFront.Game.UI.Account;

/// <summary>The offer to sign in to the games service. Coming soon.</summary>
public sealed class WindowGoogleLogin : Window;
