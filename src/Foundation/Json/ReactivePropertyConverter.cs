namespace Grimhold.Foundation;

/// <summary>Writes an observable value as the plain value, and reads into the holder that is already there.</summary>
public sealed class ReactivePropertyConverter : ObservableValueConverter
{
    public override bool CanConvert(Type objectType) => ReactiveTypeUtility.IsReactiveProperty(objectType, out _);
}
