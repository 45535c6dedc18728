namespace Grimhold.Economy;

/// <summary>What an offer shows of its goods. Each kind of goods has a subclass.</summary>
public abstract class OfferVariantData;

/// <summary>A part of an offer's view that can show one kind of goods.</summary>
public abstract class OfferVariantUiBase : Element
{
    public abstract bool CanHandle(OfferVariantData? data);

    public abstract void Initialize(OfferVariantData data);
}

/// <inheritdoc/>
public abstract class OfferVariantUi<TData> : OfferVariantUiBase where TData : OfferVariantData
{
    public sealed override bool CanHandle(OfferVariantData? data) => data is TData;

    public sealed override void Initialize(OfferVariantData data) => InitializeWith((TData)data);

    protected abstract void InitializeWith(TData data);
}
