/*
 * Adds to a player's profile the function that expels this player from the viewer's own chat room.
 * AskChatRoom stores in isInOwnChatRoom whether the player is a member, and the condition given to
 * AddFunction reads it, so the question has to be answered before the functions are chosen.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using ChatRoom;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Function on a profile that expels a player from the chat room.
public sealed partial class ProfileFunctionContentViewController
{
    bool isInOwnChatRoom;

    [ModuleInitializer]
    internal static void RegisterChatRooms()
    {
        AddFacts(page => page.AskChatRoom());
        AddFunction(ChatRoomKick, ChatRoomUI19, page => page is { isMyProfile: false, isInOwnChatRoom: true }, page => page.KickFromChatRoom(), GuildExileUI4);
    }

    IEnumerator AskChatRoom()
    {
        // Clears an earlier answer. It stays false if the viewer leads no room or no reply comes,
        // which keeps the function hidden.
        isInOwnChatRoom = false;
        if (ChatRoomManager.Instance is { IsRoomLeader: true } rooms)
            yield return ChatRoomManager.GetMemberInfo(
                reply => isInOwnChatRoom = Array.Exists(reply.memberInfo!, member => member.characterNo == playerNo), rooms.GroupNo);
    }

    IEnumerator KickFromChatRoom()
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes,
            GetStringTable(ChatRoomUI19), GetStringTable(ChatRoomUI45, Markup.Escape(profileInfo.character_name ?? "")));
        if (isSure)
            yield return CommonUtilBase.WhileConnecting(ChatRoomManager.ForceLeaveForRoom(_ => { }, playerNo));
    }
}
