namespace Grimhold.Ui;

public sealed class UIMenu : SceneComponent { public void Open(bool over) { } public void Close() { } }
