/*
 * Opens and closes by toggling its own object, leaving pause to the caller.
 */
namespace Grimhold.Ui;

public sealed class UIMenu : SceneComponent { public bool pause; public void Open(bool over) => Object.SetActive(true); public void Close() => Object.SetActive(false); }
