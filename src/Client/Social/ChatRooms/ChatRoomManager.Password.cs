using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Morvik.Context.PlayerPrefsService;

namespace ChatRoom;

// Stores the password of the player's own chat room on this device, so that the leader can look it up. The server does not return it.
public partial class ChatRoomManager
{
    public const string PASSWORD_KEY = "CHAT_ROOM_KEY_{0}";

    // Chat rooms of different game worlds can have the same ID, so the file name also contains the account. The name is hashed, because a
    // text from a server must not determine a file path.
    static SecretFile Password => new(string.Format(CultureInfo.InvariantCulture, PASSWORD_KEY, Instance.GroupNo)
        + "_" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(ApplicationConfig.lastAuthZovId))[..8]));

    /// <summary>Password of the player's own chat room; empty if none is saved.</summary>
    public string GetChatRoomPassword() => Encoding.UTF8.GetString(Password.Read() ?? []);

    static void KeepPassword(string password) => Password.Write(Encoding.UTF8.GetBytes(password));

    static void ForgetPassword() => Password.Delete();
}
