namespace Grimhold.Debug;

public sealed partial class SROptions
{
    [Option("Base", 100)]
    public void CompleteBaseTutorial()
    {
        if (!IsLoaded) return;

        var isRunning = Scenes.Find<TutorialController>() is not null || BaseButtonController.IsShowing();
        BaseTutorialSave.CompleteAll();

        // The running step would keep its panels and its locks.
        if (isRunning && !GameController.isOnLoading) GameController.instance.Restart();
    }
}
