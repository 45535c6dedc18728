using System.Diagnostics.CodeAnalysis;
using Gameplay.GridSystemAdapter.Save.Data.Player;
using Newtonsoft.Json;

namespace Grimhold.Base;

/// <summary>A base that was made in the layout editor, as its file holds it.</summary>
public sealed record BaseLayoutData(
    [property: JsonProperty("id")] string Identifier,
    [property: JsonProperty("base_data")] PlayerBaseDataContainer BaseData);

/// <summary>The editor's templates: files in the user folder, which only a development build reads or writes.</summary>
public static class BaseLayoutAssetHelper
{
    private const string Folder = "layouts";

    public static string[] LayoutOptions =>
        App.IsDevelopment ? [.. Files.List(Folder, "*.json").Select(Path.GetFileNameWithoutExtension)!] : [];

    public static bool TryGetAssetFor(string layoutId, [NotNullWhen(true)] out BaseLayoutData? data)
    {
        data = null;
        return FileOf(layoutId) is { } file && IsValid(Files.Read(file).Value, out data);
    }

    public static Task<bool> SaveAssetFor(string layoutId, PlayerBaseDataContainer data, CancellationToken token) =>
        Task.FromResult(!token.IsCancellationRequested
            && FileOf(layoutId) is { } file
            && Files.TryWrite(file, Json.Write(new BaseLayoutData(layoutId, data), indented: true)));

    public static bool IsValid(string? text, [NotNullWhen(true)] out BaseLayoutData? layoutData) =>
        Json.TryRead(text, out layoutData) && layoutData.BaseData is not null;

    // The id is typed by hand, so only a plain name becomes a file name.
    private static string? FileOf(string layoutId) =>
        App.IsDevelopment && layoutId != "" && layoutId.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or ' ')
            ? $"{Folder}/{layoutId}.json"
            : null;
}
