/*
 * Hashes the UTF-8 bytes of a text and returns lower-case hexadecimal digits; the type of the
 * digest object selects SHA-256 or MD5.
 */
using System.Security.Cryptography;
using System.Text;

namespace SystemExtension.Security.Cryptography.SHA256Managed
{
    public static class Extension
    {
        /// <summary>
        /// The result has 64 digits.
        /// </summary>
        public static string ComputeHash(this SHA256 digest, string target) =>
            Convert.ToHexStringLower(digest.ComputeHash(Encoding.UTF8.GetBytes(target)));
    }
}

namespace SystemExtension.Security.Cryptography.MD5CryptoServiceProvider
{
    public static class Extension
    {
        /// <summary>
        /// The result has 32 digits.
        /// </summary>
        public static string ComputeHash(this MD5 digest, string target) =>
            Convert.ToHexStringLower(digest.ComputeHash(Encoding.UTF8.GetBytes(target)));
    }
}
