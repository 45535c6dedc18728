/*
 * Takes the wanted state of a button without storing it.
 */
namespace Grimhold.Ui;

public sealed class ButtonActiveSwitch : SceneComponent { public void SetActiveButton(bool value) { } }
