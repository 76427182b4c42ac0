/*
 * Adds two functions to a player's profile: inviting them to the party and expelling them from it.
 * RegisterParty registers each with a condition that decides on its availability and a task that
 * carries it out. The conditions read PartyManager, whose data the registered fact task loads.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Functions on a profile that invite a player to the party or expel them.
public sealed partial class ProfileFunctionContentViewController
{
    /// <summary>Seconds to wait after expelling a member, because the server does not confirm it.</summary>
    const float TimeToKick = 1;

    /// <summary>
    /// Asks the manager at each read, so the answer follows changes to the party while the profile
    /// is open.
    /// </summary>
    bool isMember => PartyManager.inst!.IsPartyMember(playerNo);

    [ModuleInitializer]
    internal static void RegisterParty()
    {
        AddFacts(_ => PartyManager.inst!.GetPartyInfoExecCor());
        AddFunction(InviteParty, FriendProfileUI11,
            page => page is { isFriend: true, isMember: false },
            page => page.InviteIntoParty(), PartyInviteUI4);
        // Only the leader can expel, and only another member: the leader's own profile fails
        // isMyProfile, a stranger's fails isMember.
        AddFunction(KickParty, PartyMemberSelectUI7,
            page => page is { isMyProfile: false, isMember: true } && PartyManager.inst!.leaderCharaNo == PlayerController.inst.playerNo,
            page => page.KickFromParty(), GuildExileUI4);
    }

    IEnumerator InviteIntoParty()
    {
        var name = profileInfo.character_name ?? "";
        // A full party is checked first, so its message wins even if the player is also offline.
        if (PartyManager.inst!.memberInfoS.Length >= GlobalResources.instance.constData.partyMaxMember)
            yield return OkDialog.Tell(PartyInviteUI1, PartyInviteUI6);
        else if (!profileInfo.is_login)
            yield return OkDialog.Create(null, GetStringTable(PartyInviteUI1), GetStringTable(PartyInviteUI7, Markup.Escape(name)));
        else
        {
            var isOpen = true;
            PartyInviteWindowController.Create(_ => isOpen = false, playerNo, name, GetStringTable(FriendApplyUI11), Navigation);
            // Keeps this task running until the invite window reports back through its callback,
            // whatever it reports.
            yield return new Until(() => !isOpen);
        }
    }

    IEnumerator KickFromParty()
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(PartyMemberSelectUI7),
            $"{GetStringTable(PartyMemberSelectUI8, Markup.Escape(profileInfo.character_name ?? ""))}\n{GetStringTable(PartyMemberSelectUI6)}");
        if (!isSure)
            yield break;
        NetManager.inst.SendPacket(new PartyExpelRequest(playerNo));
        yield return new RealSeconds(TimeToKick);
    }
}
