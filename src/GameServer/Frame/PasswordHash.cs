using System.Security.Cryptography;

namespace Grimhold.GameServer;

/// <summary>
/// The password of one request. Hashing is slow on purpose, so it is not done in a transaction: a handler that needs a
/// hash ends with an exception, and runs again once the hash is there.
/// </summary>
internal sealed class PasswordHash
{
    private const int SaltBytes = 16;
    private const int HashBytes = 32;
    private const int Rounds = 210_000;

    private readonly byte[] _newSalt = RandomNumberGenerator.GetBytes(SaltBytes);
    private string _password = "";
    private byte[] _salt = [];
    private byte[]? _hash;

    /// <summary>A fresh salt followed by the hash.</summary>
    public byte[] New(string password) => Find(password, _newSalt);

    public bool Matches(string password, byte[] stored) =>
        CryptographicOperations.FixedTimeEquals(stored, Find(password, stored[..SaltBytes]));

    /// <summary>Works out the hash that was missing.</summary>
    public void Compute() => _hash =
        [.. _salt, .. Rfc2898DeriveBytes.Pbkdf2(_password, _salt, Rounds, HashAlgorithmName.SHA512, HashBytes)];

    private byte[] Find(string password, byte[] salt)
    {
        if (_hash is not null && _salt.AsSpan().SequenceEqual(salt)) return _hash;

        (_password, _salt, _hash) = (password, salt, null);
        throw new MissingException();
    }

    public sealed class MissingException : Exception;
}
