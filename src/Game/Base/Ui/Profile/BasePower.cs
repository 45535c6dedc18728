namespace Grimhold.Base;

/// <summary>The defence power of the player's base, beside the range in which that of his opponents lies.</summary>
public sealed class BasePower : SceneComponent
{
    [Authored] public Label powerText = null!, powerRangeText = null!;

    [Inject] private readonly BaseBotReplacer _botReplacer = null!;

    protected override void OnEnabled()
    {
        powerText.SetNumber(BaseAttackController.GetPlayerBase().CalculatePower());
        powerRangeText.Text =
            _botReplacer.GetCurrentReplaceConfig() is { } band ? $"{band.PowerMin} - {band.PowerMax}" : "N/A";
    }
}
