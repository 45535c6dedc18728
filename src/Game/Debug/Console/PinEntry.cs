namespace Grimhold.Debug;

/// <summary>Asks for the four digits that open the debug panel.</summary>
public sealed class PinEntry : SdkWindow
{
    public const int Digits = 4;

    [Authored] public TextField Field = null!;

    /// <summary>Takes the code as soon as it is complete.</summary>
    public void OnTyped(string code)
    {
        if (code.Length < Digits) return;

        Field.Text = "";
        DebugConsole.Instance!.EnterCode(code);
    }

    protected override void OnStarted() => Field.Focus();
}
