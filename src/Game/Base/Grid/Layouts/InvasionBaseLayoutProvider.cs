namespace Grimhold.Base;

/// <summary>Provides the layout among its children, which is part of an invaded base and never changes.</summary>
public sealed class InvasionBaseLayoutProvider : SceneComponent, IBaseDefenceLayoutProvider
{
    public event Action<BaseDefenceLayout>? OnLayoutChanged;

    public bool InitFinished { get; private set; }

    public BaseDefenceLayout? CurrentLayout { get; private set; }

    protected override void OnWake()
    {
        CurrentLayout = FindBelow<BaseDefenceLayout>(includeInactive: true);
        if (CurrentLayout is not null) OnLayoutChanged?.Invoke(CurrentLayout);
        InitFinished = true;
    }
}
