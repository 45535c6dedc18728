namespace Grimhold.Base;

/// <summary>Stand-in for the state of the base's tutorial: there is none, so it holds nothing back.</summary>
public static class BaseTutorialSave
{
    public static bool IsTutorialComplete() => true;

    public static bool IsInGameTutorialComplete() => true;

    public static bool IsInGameTutorial() => false;

    public static bool IsBaseButtonShown() => true;

    public static void SetTutorialIndex(int index) { }

    public static void HandleFinishInvasion() { }

    public static int GetLastTutorialInternalIndex() => 0;
}
