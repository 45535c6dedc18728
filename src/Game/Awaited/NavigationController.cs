/*
 * Reports ready at once, so a wait on IsReady ends immediately.
 */
namespace Grimhold.Gameplay;

public sealed class NavigationController { public bool IsReady => true; }
