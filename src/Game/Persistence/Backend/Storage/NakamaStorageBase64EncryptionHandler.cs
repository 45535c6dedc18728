using System.Text;
using Zentar.Nakama.Server;

namespace Zentar.Nakama.Storage;

/// <summary>Turns a document into the text of its file and back. What cannot be decoded comes back empty.</summary>
public interface INakamaStorageEncryptionHandler
{
    string Decrypt(string? text);

    string Encrypt(string? text);
}

/// <summary>Keeps a casual reader out of the save files, and no more than that.</summary>
public sealed class NakamaStorageBase64EncryptionHandler : INakamaStorageEncryptionHandler
{
    private static readonly UTF8Encoding StrictUtf8 = new(false, throwOnInvalidBytes: true);

    public string Decrypt(string? text)
    {
        try
        {
            return StrictUtf8.GetString(Convert.FromBase64String(text ?? ""));
        }
        catch (Exception error) when (error is FormatException or ArgumentException)
        {
            NakamaLog.LogError(error.Message);
            return "";
        }
    }

    public string Encrypt(string? text) => Convert.ToBase64String(Encoding.UTF8.GetBytes(text ?? ""));
}
