using System.Runtime.CompilerServices;
using ChatRoom;
using static StringTable;
using static StringTable.TableData;

/// <summary>Handles the server's messages about the player's chat room.</summary>
static class ChatRoomNews
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddNotification("notify_chatgroup_join", args =>
        {
            NetManager.ShowNews(GetStringTable(ChatRoomUI47, Markup.Escape(args.Text(0))));
            // Members who are in the room already know it. Otherwise, guests who join and leave all the time would make them send requests.
            if (!ChatRoomManager.Instance.IsAcceptRoom)
                ChatRoomManager.Instance.StartTask(ChatRoomManager.Instance.CheckAcceptRoom());
        });
        NetManager.AddNotification("notify_chatgroup_leave", args => NetManager.ShowNews(GetStringTable(ChatRoomUI48, Markup.Escape(args.Text(0)))));
        NetManager.CharacterLeft.Add(() =>
        {
            if (ChatRoomManager.Instance is { } rooms)
                rooms.ResetRoom();
        });
        NetManager.AddNotification("notify_chatgroup_expel", _ => End(ChatRoomUI52));
        NetManager.AddNotification("notify_chatgroup_diss", _ => End(ChatRoomUI53));
    }

    static void End(TableData news)
    {
        NetManager.ShowNews(GetStringTable(news));
        ChatRoomManager.Instance.ResetRoom();
    }
}
