namespace Grimhold;

/// <summary>
/// Plans the reminders of a feature at the start, since an account that is signed in brings none along, and again in each
/// language that the player chooses.
/// </summary>
public abstract class ReminderService : IInitializableAfterAll, IDisposable
{
    public virtual void OnAllInitFinished()
    {
        RemindOfAll();
        Localization.languageChanged += RemindOfAll;
    }

    public virtual void Dispose() => Localization.languageChanged -= RemindOfAll;

    /// <summary>A reminder that has just fallen due must stay to be read.</summary>
    protected abstract void RemindOfAll();
}
