using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Morvik.Context.PlayerPrefsService;

namespace ChatRoom;

// The leader sees again what others have to know to come in. The server cannot tell it.
public partial class ChatRoomManager
{
    public const string PASSWORD_KEY = "CHAT_ROOM_KEY_{0}";

    // In another world another room has the same number. An account's name comes from a server, and may not name a file.
    static SecretFile Password => new(string.Format(CultureInfo.InvariantCulture, PASSWORD_KEY, Instance.GroupNo)
        + "_" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(ApplicationConfig.lastAuthZovId))[..8]));

    /// <summary>Empty if none is kept for the own room.</summary>
    public string GetChatRoomPassword() => Encoding.UTF8.GetString(Password.Read() ?? []);

    static void KeepPassword(string password) => Password.Write(Encoding.UTF8.GetBytes(password));

    static void ForgetPassword() => Password.Delete();
}
