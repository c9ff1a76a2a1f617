/*
 * Turns text into UTF-8 bytes, digests them and writes two hexadecimal digits per byte, so
 * changing the encoding would change the hashes of non-ASCII texts.
 */
using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;
using System.Text;

namespace Greenstack.Game;

/// <summary>Hashes of texts, as lower-case hexadecimal digits.</summary>
public static class CryptoHelper
{
    [SuppressMessage("Security", "CA5351", Justification = "Makes ids and protects nothing.")]
    public static string Md5(string input) => Convert.ToHexStringLower(MD5.HashData(GetBytes(input)));

    [SuppressMessage("Security", "CA5350", Justification = "Makes ids and protects nothing.")]
    public static string Sha1(string input) => Convert.ToHexStringLower(SHA1.HashData(GetBytes(input)));

    public static string Sha256(string input) => Convert.ToHexStringLower(SHA256.HashData(GetBytes(input)));

    public static byte[] GetBytes(string str) => Encoding.UTF8.GetBytes(str);

    /// <summary>
    /// Bytes that aren't valid UTF-8 become U+FFFD instead of throwing, so a raw digest can't be
    /// recovered from the string.
    /// </summary>
    public static string GetString(byte[] bytes) => Encoding.UTF8.GetString(bytes);
}
