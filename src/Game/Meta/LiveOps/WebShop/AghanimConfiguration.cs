using R3;

namespace Grimhold.Meta;

/// <summary>The link to the web shop, which is offered to players who have paid before.</summary>
public sealed class AghanimConfiguration
{
    public bool IsEnabled;

    /// <summary>The story level from which it is offered.</summary>
    public int UnlockLevel = 2;

    /// <summary>The address of the shop's hub, without a slash at its end.</summary>
    public string HubUrl = "";

    public bool IsActive =>
        IsEnabled
        && DataManager.Instance is { InitFinished: true } data
        && data.Get<ProgressData>().StoryLevelReactive.CurrentValue >= UnlockLevel
        && IapPurchaseManager.HasSpendMoney;

    /// <summary>Emits <see cref="IsActive"/> on subscription, and when a level or a purchase changes it.</summary>
    public Observable<bool> IsActiveReactive
    {
        get
        {
            var store = Project.Container.Resolve<IapPurchaseManager>();
            return Observable.Merge(
                    DataManager.Instance.Get<ProgressData>().StoryLevelReactive.AsUnitObservable(),
                    Observable.FromEvent<string>(Listen, StopListening).AsUnitObservable())
                .Select(_ => IsActive).DistinctUntilChanged();

            void Listen(Action<string> onProduct)
            {
                store.OnPurchaseComplete += onProduct;
                store.OnRestored += onProduct;
            }

            void StopListening(Action<string> onProduct)
            {
                store.OnPurchaseComplete -= onProduct;
                store.OnRestored -= onProduct;
            }
        }
    }
}
