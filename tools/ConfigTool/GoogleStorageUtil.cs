/*
 * Lists, checks, reads and uploads the objects of a storage bucket through Google's client
 * library. Each operation gets a service of its own from GetService, which signs in anew, and
 * disposes of it at the end. The library puts a failed transfer into its result instead of
 * throwing, so GetFile and UploadFile turn that result into an exception.
 */
using System.Net;
using System.Text;
using Google;
using Google.Apis.Download;
using Google.Apis.Storage.v1;
using Google.Apis.Upload;
using StorageObject = Google.Apis.Storage.v1.Data.Object;

namespace Grimhold.ConfigTool;

/// <summary>The bucket from which the game downloads its configuration. Errors reach the caller.</summary>
public sealed class GoogleStorageUtil(GoogleAccount account)
{
    private const string ContentType = "application/octet-stream";

    /// <summary>One page of names, and the token of the next; null after the last.</summary>
    public async Task<(string[] Names, string? NextPageToken)> ListFiles(
        string bucket, int maxResults, string? nextPageToken = null)
    {
        using var service = GetService();
        var request = service.Objects.List(bucket);
        (request.MaxResults, request.PageToken) = (maxResults, nextPageToken);
        var page = await request.ExecuteAsync();
        // Items is null, not empty, for a page without objects.
        return ([.. (page.Items ?? []).Select(file => file.Name)], page.NextPageToken);
    }

    /// <summary>
    /// Asks for the metadata of the object, not its content. Only a 404 means false; another error,
    /// such as a refused permission, goes on to the caller.
    /// </summary>
    public async Task<bool> FileExists(string bucket, string fileName)
    {
        using var service = GetService();
        try
        {
            await service.Objects.Get(bucket, fileName).ExecuteAsync();
            return true;
        }
        catch (GoogleApiException error) when (error.HttpStatusCode == HttpStatusCode.NotFound)
        {
            return false;
        }
    }

    public async Task<string> GetFile(string bucket, string fileName)
    {
        using var service = GetService();
        using var content = new MemoryStream();
        (await service.Objects.Get(bucket, fileName).DownloadAsync(content)).ThrowOnFailure();
        // The download leaves the stream at its end, where the reader would find nothing.
        content.Position = 0;
        return await new StreamReader(content).ReadToEndAsync();
    }

    /// <summary>Anyone may read the file afterwards, since the game asks for it without signing in.</summary>
    public async Task UploadFile(string bucket, string fileName, string content)
    {
        using var service = GetService();
        using var bytes = new MemoryStream(Encoding.UTF8.GetBytes(content));
        // With no-cache, a cache must check with the server before it reuses a copy, so a new
        // upload is seen at once.
        var file = new StorageObject
        {
            Name = fileName,
            ContentType = ContentType,
            CacheControl = "no-cache",
            Acl = [new() { Role = "READER", Entity = "allUsers" }],
        };

        var progress = await service.Objects.Insert(file, bucket, bytes, ContentType).UploadAsync();
        if (progress.Status != UploadStatus.Completed)
            throw new IOException($"Upload Failed. Error Message: {progress.Exception?.Message}");
    }

    private StorageService GetService() => new(account.SignIn(StorageService.Scope.CloudPlatform));
}
