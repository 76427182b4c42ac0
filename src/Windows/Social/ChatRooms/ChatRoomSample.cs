/*
 * Gives the window preview two invented rooms for the room search page. Register runs by itself as
 * a module initializer and only hands over a callback, which fills the list of the page it is
 * given.
 */
using System.Runtime.CompilerServices;

namespace GELM;

/// <summary>Sample data for the window preview: chat rooms.</summary>
static class ChatRoomSample
{
    /// <summary>
    /// Neither room sets isPasswordLock, which matches the list's initial IsLockRoomOnly. A locked
    /// room would be filtered out here.
    /// </summary>
    static readonly ChatGroupInfoPacketData[] Rooms =
    [
        new() { groupNo = 12, comment = "Kite builders and their friends", ownerCharacterName = "Mirel", memberCount = 3, wantedMemberCount = 10 },
        new()
        {
            groupNo = 31, comment = "Quiet talk at the harbour, everyone is welcome",
            ownerCharacterName = "Torvan the Patient", memberCount = 12, wantedMemberCount = 50,
        },
    ];

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ChatRoomSearchContentView>(page =>
    {
        page.roomList.Initialize();
        page.roomList.AddRangeItem(Rooms);
        page.roomList.UpdateContent();
    });
}
