/*
 * Adds the guild's actions to a profile page: leaving, handing over, appointing and dismissing
 * deputies, inviting, expelling and permissions. RegisterGuild registers each action with a
 * condition and a coroutine, and AskGuild as the source of the facts. The conditions compare the
 * player's own record with that of the shown player, both looked up in the last reply about the
 * player's guild. That reply must therefore be loaded before the conditions give useful results.
 * Actions that change rank or membership ask for confirmation or open a window first, then send
 * the request.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static GuildMemberInfo;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

// Guild functions on the profile of another player, as far as the player's rank in the guild allows them.
public sealed partial class ProfileFunctionContentViewController
{
    /// <summary>
    /// Data of the player's own guild, not of the shown player's. It is null if the player has no
    /// guild or no reply has come, and then the records below are default values without rank or
    /// rights.
    /// </summary>
    GuildInfoGetRespons? guildInfoGetRespons;

    GuildMemberInfo OwnRecord => GuildRecord(PlayerController.inst.playerNo);
    GuildMemberInfo Record => GuildRecord(playerNo);

    /// <summary>
    /// The test for 0 is needed because two players without a guild both have the number 0 and
    /// would otherwise count as members of the same guild.
    /// </summary>
    bool isGuildMember => profileInfo.guild_no != 0 && profileInfo.guild_no == PlayerController.inst.guildNo;
    bool isPlayerGuildMaster => OwnRecord.sub_leader_flg == Master;

    /// <summary>Whether this player is a member of the same guild with a lower rank than the player.</summary>
    bool isRuled => isGuildMember && !isMyProfile && OwnRecord.sub_leader_flg > Record.sub_leader_flg;

    /// <summary>
    /// Runs when the module is loaded, before other code in it, so the actions are registered
    /// without an explicit call. The conditions receive the page as an argument and thus see its
    /// current data.
    /// </summary>
    [ModuleInitializer]
    internal static void RegisterGuild()
    {
        AddFacts(page => page.AskGuild());
        AddFunction(RemoveGuild, GuildMemberProfileUI5, page => page is { isMyProfile: true, isGuildMember: true, isPlayerGuildMaster: false },
            page => GuildLeaving.Leave(page.profileInfo.guild_name ?? ""), RenewalMainUI43);
        AddFunction(TransferGuildMaster, GuildMemberProfileUI7, page => page is { isRuled: true, isPlayerGuildMaster: true }, page => page.OfferGuild(), ProfileUI21);
        // Appointing requires rank 0 and dismissing requires Deputy, so the two are not offered
        // together for the same member.
        AddFunction(TransferGuildSubMaster, GuildMemberProfileUI16, page => page is { isRuled: true, isPlayerGuildMaster: true, Record.sub_leader_flg: 0 },
            page => page.UpdateGuildSubMaster(isSubMaster: true), GuildGuardianUI12);
        AddFunction(DismissalGuildSubMaster, GuildMemberProfileUI17, page => page is { isRuled: true, isPlayerGuildMaster: true, Record.sub_leader_flg: Deputy },
            page => page.UpdateGuildSubMaster(isSubMaster: false), GuildMemberInfoUI4);
        // This entry and the next share a title and differ only in permission_scout, so they act
        // as the two states of one switch.
        AddFunction(GuildRequestAuthorizationOn, GuildMemberInfoUI3, page => page is { isRuled: true, Record: { sub_leader_flg: 0, permission_scout: false } },
            page => page.Permit(isScout: true), GuildMemberInfoUI5);
        AddFunction(GuildRequestAuthorizationOff, GuildMemberInfoUI3, page => page is { isRuled: true, Record: { sub_leader_flg: 0, permission_scout: true } },
            page => page.Permit(isScout: false), GuildMemberInfoUI4);
        AddFunction(KickGuild, GuildMemberProfileUI8, page => page.isRuled, page => page.KickFromGuild(), GuildExileUI4);
        // Members of other guilds pass this condition too. For them the last function returns a
        // text saying that they already have a guild; for players without one it returns null.
        AddFunction(InviteGuild, FriendProfileUI6, page => page is { isMyProfile: false, isBlackList: false, isGuildMember: false, OwnRecord.permission_scout: true },
            page => page.InviteIntoGuild(), PartyInviteUI4,
            page => page.profileInfo.guild_no != 0 ? string.Format(HasGuildAlready, Markup.Escape(page.profileInfo.character_name ?? "")) : null);
        // The nested pattern does not match while guildInfoGetRespons is null, so neither merge
        // entry is offered before the guild's data is there.
        AddFunction(GuildMergeOff, GuildMergeUI13, page => page is { isMyProfile: true, isPlayerGuildMaster: true, guildInfoGetRespons.info.merge_request_enable: true },
            page => page.AllowMerging(isAllowed: false), GuildMemberInfoUI4);
        AddFunction(GuildMergeOn, GuildMergeUI13, page => page is { isMyProfile: true, isPlayerGuildMaster: true, guildInfoGetRespons.info.merge_request_enable: false },
            page => page.AllowMerging(isAllowed: true), GuildMemberInfoUI5);
    }

    /// <summary>
    /// Array.Find returns the default value if nobody matches, for instance when the shown player
    /// belongs to another guild. The empty array covers a missing reply or a reply without members.
    /// </summary>
    GuildMemberInfo GuildRecord(int no) => Array.Find(guildInfoGetRespons?.member_infoS ?? [], member => member.charactor_no == no);

    IEnumerator AskGuild()
    {
        // Cleared first, so that ranks from an earlier reply do not remain in use when the player
        // has left the guild or the new request brings nothing.
        guildInfoGetRespons = null;
        if (PlayerController.inst.guildNo is not 0 and var guild)
            yield return CommonApi.GetGuildInfoStart(reply => guildInfoGetRespons = reply, guild, true, false, true);
    }

    IEnumerator KickFromGuild()
    {
        var isOpen = true;
        GuildKickWindowController.Create(_ => isOpen = false, playerNo, profileInfo.character_name ?? "", Navigation);
        // Keeps the action running until the window reports back. The reported value is ignored,
        // so cancelling ends the wait as well.
        yield return new Until(() => !isOpen);
    }

    IEnumerator InviteIntoGuild()
    {
        var isOpen = true;
        GuildApplyWindowController.Create(_ => isOpen = false, playerNo, profileInfo.character_name ?? "", GetStringTable(FriendApplyUI10), Navigation);
        yield return new Until(() => !isOpen);
    }

    // Sets whether a member may invite players to the guild. The same request also withdraws the member's right to use the guild's storage.
    IEnumerator Permit(bool isScout)
    {
        // The registered switch reaches this only for members with rank 0. For a deputy, the false
        // at the end would take away a right that came with the appointment.
        yield return CommonUtilBase.WhileConnecting(CommonApi.SetGuildPermmisionStart(_ => { }, playerNo, isScout, false));
    }

    IEnumerator AllowMerging(bool isAllowed)
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.ChangeGuildMergeAllowStart(_ => { }, isAllowed));
    }

    /// <summary>
    /// Only makes the offer. The other player has to accept it, which AnswerMaster in
    /// GuildReplyController handles, so success here does not yet mean a new master.
    /// </summary>
    IEnumerator OfferGuild()
    {
        var name = Markup.Escape(profileInfo.character_name ?? "");
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(GuildMasterTrustUI1),
            $"{GetStringTable(GuildMasterTrustUI2, name)}\n\n<color=red>{GetStringTable(GuildMasterTrustUI3)}{GetStringTable(GuildMasterTrustUI4)}</color>").ForGood();
        if (!isSure)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildChangeMasterAsk(answer => result = answer, playerNo));
        // ALREADY_INVITE gets its own text because an offer is already open. All other failures,
        // including a request without an answer, share the general one.
        yield return result switch
        {
            GAMEAPIRESULT_OK => OkDialog.Create(null, GetStringTable(GuildMasterTrustUI1),
                $"{GetStringTable(GuildMasterTrustUI10, name)}\n\n<color=red>{GetStringTable(GuildMasterTrustUI11)}</color>"),
            GAMEAPIRESULT_ALREADY_INVITE => OkDialog.Create(null, GetStringTable(GuildMasterTrustUI1), string.Format(GuildOfferedAlready, name)),
            _ => OkDialog.Tell(GuildMasterTrustUI7, GuildLevelUpResultUI5),
        };
    }

    IEnumerator UpdateGuildSubMaster(bool isSubMaster)
    {
        var title = GetStringTable(isSubMaster ? GuildMemberProfileUI16 : GuildMemberProfileUI17);
        var name = Markup.Escape(profileInfo.character_name ?? "");
        var most = GlobalResources.instance.constData.guildSubMasterMax;
        // Applies to appointments only; a dismissal skips it. With a maximum of 2 and 2 deputies,
        // a third is refused, and so is a member who is offline. The reply cannot be null when the
        // action is offered, since isRuled needs a record with a rank from it.
        if (isSubMaster && (guildInfoGetRespons!.member_infoS!.Count(member => member.sub_leader_flg == Deputy) >= most || !profileInfo.is_login))
        {
            // An offline member gets the text about that even if the maximum is also reached.
            yield return OkDialog.Create(null, title, GetStringTable(profileInfo.is_login ? GuildMemberProfileUI22 : GuildMemberProfileUI23, most));
            yield break;
        }
        var isSure = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isYes => isSure = isYes, title, isSubMaster
            ? $"{GetStringTable(GuildMemberProfileUI18, name)}\n{GetStringTable(GuildMemberProfileUI19)}"
            : $"{GetStringTable(GuildMemberProfileUI20, name)}\n{GetStringTable(GuildMemberProfileUI21)}");
        if (!isSure)
            yield break;
        // Change runs as one coroutine, so the connection display covers all its requests. It
        // leaves its outcome in result, which is read right after.
        yield return CommonUtilBase.WhileConnecting(Change());
        if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Create(null, GetStringTable(isSubMaster ? GuildMemberProfileUI12 : GuildMemberProfileUI13),
                GetStringTable(isSubMaster ? GuildMemberProfileUI14 : GuildMemberProfileUI15));

        // Deputies get all rights. Dismissed ones keep the right to invite players. If the rank cannot be changed, the former rights are
        // restored.
        IEnumerator Change()
        {
            var isScout = false;
            var hasGarage = false;
            // Reads the present rights before anything is changed, because they are needed both
            // for a dismissal and for restoring them.
            yield return CommonApi.GetGuildPermmisionStart((_, scout, garage) => (isScout, hasGarage) = (scout, garage), playerNo);
            // An appointment sends true and true. A dismissal of a deputy with both rights sends
            // true and false, which keeps inviting but removes the storage right. If this fails,
            // the rank is not touched.
            yield return CommonApi.SetGuildPermmisionStart(answer => result = answer, playerNo, isSubMaster || isScout, isSubMaster);
            if (result != GAMEAPIRESULT_OK)
                yield break;
            // Without this reset, the OK of the first request would count as success if the rank
            // request brought no answer.
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.GuildSetSubLeader(answer => result = answer, playerNo, isSubMaster ? 1 : 0);
            // Puts back the rights read at the start. The answer is not stored in result, so the
            // failed rank change still leads to the error message.
            if (result != GAMEAPIRESULT_OK)
                yield return CommonApi.SetGuildPermmisionStart(_ => { }, playerNo, isScout, hasGarage);
        }
    }
}
