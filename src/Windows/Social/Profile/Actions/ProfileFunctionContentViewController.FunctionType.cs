using static GELM.ProfileFunctionContentViewController.FunctionType;

namespace GELM;

public sealed partial class ProfileFunctionContentViewController
{
    public enum FunctionType
    {
        InviteFriend,
        RemoveFriend,
        MyRoom,
        ChatRoomKick,
        InviteParty,
        KickParty,
        KickGuild,
        RemoveGuild,
        GuildRequestAuthorizationOn,
        GuildRequestAuthorizationOff,
        TransferGuildMaster,
        TransferGuildSubMaster,
        DismissalGuildSubMaster,
        InviteGuild,
        Report,
        AddBlackList,
        RemoveBlackList,
        GuildMergeOn,
        GuildMergeOff,
    }

    /// <summary>All functions for other players, in the order of the page.</summary>
    static readonly FunctionType[] order =
    [
        RemoveFriend, InviteFriend, InviteParty, KickParty, ChatRoomKick, MyRoom, RemoveGuild, TransferGuildMaster, DismissalGuildSubMaster, TransferGuildSubMaster,
        GuildRequestAuthorizationOff, GuildRequestAuthorizationOn, KickGuild, InviteGuild, RemoveBlackList, AddBlackList, Report, GuildMergeOff, GuildMergeOn,
    ];
}
