using R3;

namespace Util.Extensions;

/// <summary>Awaits streams.</summary>
public static class ObservableTaskExtensions
{
    /// <summary>Completes when the stream does, with its last value.</summary>
    public static Task<T> WithToken<T>(this Observable<T> source, CancellationToken cancellationToken) =>
        source.LastAsync(cancellationToken);
}
