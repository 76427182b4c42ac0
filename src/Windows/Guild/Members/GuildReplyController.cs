/*
 * Handles guild questions that wait for the player's answer: invitations, applications to the
 * player's guild and offers to become its master. Register ties them to the shared check window,
 * where AddApplicants completes the list and AnswerAtOnce picks out master offers and mergers,
 * which need no page of their own. For the others, Prepare loads what Fill and ReplyTask need, and
 * ReplyTask then sends the answer and reports the outcome. The stored list in FriendManager is
 * shared, so answered or outdated entries are removed from it here.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static FriendManager;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>Answers an invitation to a guild, or a player's application to the player's own guild.</summary>
public sealed class GuildReplyController : ApplyController
{
    /// <summary>
    /// Whether the guild has room for another member. If not, accepting an application refuses it. Assumed to be true until the server
    /// answers.
    /// </summary>
    bool hasRoom = true;
    /// <summary>
    /// Set by Prepare for an invitation only. It stays empty for an application, where the question
    /// concerns the player's own guild.
    /// </summary>
    string guildName = "";

    protected override ApplyKind kind => ApplyKind.Guild;
    protected override TableData title => IsInvitation ? FriendProfileUI6 : GuildAsyncRecruitUI25;

    /// <summary>
    /// A guild number marks an invitation from that guild; 0 marks an application. Title, loaded
    /// data, question text and request all depend on this.
    /// </summary>
    bool IsInvitation => apply.guild_no != 0;

    [ModuleInitializer]
    internal static void Register() =>
    ApplyCheckController.AddKind(ApplyKind.Guild, ApplyMessage.TYPE.Apply_Guild, ApplyCheckUI12, "menu-guild", ApplyCheckUI13, Create<GuildReplyController>,
        isShown: () => PlayerController.inst.guildNo != 0 || m_inst!.GetApplyList(ApplyKind.Guild).Count > 0, complete: AddApplicants, answer: AnswerAtOnce);

    // Notices only say that somebody has applied. The list of applicants comes from the server.
    static IEnumerator AddApplicants(List<ApplyInfo> questions)
    {
        // Runs before the applicants are appended, so that an applicant is not listed twice, once
        // as a notice and once from the server.
        questions.RemoveAll(IsNotice);
        foreach (var offer in questions.FindAll(question => question.guildMasterTrust))
            offer.message = GetStringTable(ApplyCheckUI14);
        // FindAll returns a new list, so the loop is not disturbed if questions changes while the
        // coroutine waits. Only invitations that still lack a guild name cost a request.
        foreach (var question in questions.FindAll(question => question is { guild_no: > 0, guildName: "" }))
            yield return CommonApi.GetGuildInfoStart((info, _) => question.guildName = info.name ?? "", question.guild_no, include_member: false);
        yield return CommonApi.ListGuildApplicationStart(applicants =>
        {
            // The names in questions now decide which stored notices survive. With notices from A
            // and B and a server list with only A, the notice from B is removed.
            questions.AddRange(applicants.Select(applicant => new ApplyInfo(applicant.charactor_no, applicant.name ?? "", GetStringTable(ApplyCheckUI10))));
            // Removes notices about players who have withdrawn their application or were answered by another member.
            m_inst!.GetApplyList(ApplyKind.Guild).RemoveAll(notice => IsNotice(notice) && !questions.Exists(question => question.name == notice.name));
        });
    }

    /// <summary>
    /// Master offers also have guild number 0, so the second condition is needed to keep them from
    /// being dropped as notices.
    /// </summary>
    static bool IsNotice(ApplyInfo question) => question is { guild_no: 0, guildMasterTrust: false };

    /// <summary>
    /// Returns null for ordinary invitations and applications, which are answered through ReplyTask
    /// instead. The master offer is tested first and wins if both flags are set.
    /// </summary>
    static IEnumerator? AnswerAtOnce(ApplyInfo question) =>
        question.guildMasterTrust ? AnswerMaster(question) : question.guildMerge ? GuildMergeSystem.Answer(question) : null;

    static IEnumerator AnswerMaster(ApplyInfo offer)
    {
        // Stays false unless the dialog reports yes, in which case 1 is sent; otherwise 0 is sent
        // as a refusal.
        var isYes = false;
        // Counts as failed until the server answers. The offer then stays in the list and can be
        // answered again.
        var result = GAMEAPIRESULT_FAIL;
        yield return YesNoDialog.Create(isSure => isYes = isSure, GetStringTable(ApplyCheckUI14),
            $"{GetStringTable(ApplyCheckUI15, Markup.Escape(offer.name))}\n\n<color=red>{GetStringTable(ApplyCheckUI16)}</color>");
        yield return CommonUtilBase.WhileConnecting(CommonApi.GuildChangeMasterAns(answer => result = answer, isYes ? 1 : 0));
        // An offer that is no longer valid is removed, like one that was answered.
        if (result != GAMEAPIRESULT_FAIL)
            m_inst!.ApplyListRemoveGuildMaster();
        // A successful refusal shows no message. Yes with OK confirms the new master, FAIL shows
        // the general error, and other results say that the offer is no longer possible.
        if (result != GAMEAPIRESULT_OK)
            yield return OkDialog.Tell(ApplyCheckUI17, result == GAMEAPIRESULT_FAIL ? GetStringTable(GuildLevelUpResultUI5) : NotPossibleAnyMore);
        else if (isYes)
            yield return OkDialog.Tell(GuildMasterTrustUI1, GuildMasterTrustUI6, Markup.Escape(PlayerController.inst.playerName));
    }

    protected override IEnumerator Prepare()
    {
        // An invitation needs only the guild's name, so members are left out. An application needs
        // the member count: 30 members with a maximum of 30 give false, 29 give true.
        yield return IsInvitation
            ? CommonApi.GetGuildInfoStart((info, _) => guildName = info.name ?? "", apply.guild_no, include_member: false)
            : CommonApi.GetGuildInfoStart((info, members) => hasRoom = members.Length < GuildUtil.GuildMemberMax(info.extend_member_lv), 0, true, false, true);
    }

    protected override void Fill(ApplyContentView page) => page.DescriptionText.Value =
        GetStringTable(IsInvitation ? GuildManagerUI9 : GuildAsyncRecruitUI23, Markup.Escape(apply.name), Markup.Escape(guildName))
        + $"\n{GetStringTable(GuildAsyncRecruitUI24)}";

    protected override IEnumerator ReplyTask(bool isYes) => IsInvitation ? AnswerInvitation(isYes) : AnswerApplicant(isYes);

    IEnumerator AnswerInvitation(bool isYes)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AnswerGuildInviteStart(answer => result = answer, apply.playerNo, apply.guild_no, isYes));
        // The order of the cases matters. A timeout counts as a successful refusal, but a timeout
        // after accepting falls through to the last case, as do all results not listed.
        yield return OkDialog.Tell(title, result switch
        {
            GAMEAPIRESULT_OK when isYes => GetStringTable(GuildManagerUI10),
            GAMEAPIRESULT_OK or GAMEAPIRESULT_TIMEOUT when !isYes => GetStringTable(GuildManagerUI11),
            GAMEAPIRESULT_TOO_MANY_AMOUNT => GetStringTable(GuildManagerUI12),
            GAMEAPIRESULT_PARTY_PERMISSION_ERROR => GetStringTable(GuildManagerUI13),
            GAMEAPIRESULT_FAIL => GetStringTable(SystemExtUI2),
            _ => NotPossibleAnyMore,
        });
    }

    IEnumerator AnswerApplicant(bool isYes)
    {
        var result = GAMEAPIRESULT_FAIL;
        // Decided once before the request, so that the message below matches the request that was
        // really sent.
        var isTaken = isYes && hasRoom;
        yield return CommonUtilBase.WhileConnecting(isTaken
            ? CommonApi.AddGuildMemberStart(answer => result = answer, apply.playerNo)
            : CommonApi.RefuseGuildApplicationStart(answer => result = answer, apply.playerNo));
        // Removes the notice about this applicant.
        m_inst!.GetApplyList(kind).RemoveAll(notice => IsNotice(notice) && notice.name == apply.name);
        // For a refusal request, success after a yes means that the guild was full, which has its
        // own text. For example, isYes true, hasRoom false and OK give GuildAsyncRecruitUI28.
        var isDone = result == GAMEAPIRESULT_OK;
        // The player has withdrawn the application, or another member has answered it.
        if (result == GAMEAPIRESULT_APPLICATION_STATE)
            yield return OkDialog.Tell(title, NotPossibleAnyMore);
        else if (isTaken)
            yield return OkDialog.Tell(title, isDone ? GuildAsyncRecruitUI26 : GuildAsyncRecruitUI27, Markup.Escape(apply.name));
        else
            yield return OkDialog.Tell(title, !isDone ? GuildAsyncRecruitUI31 : isYes ? GuildAsyncRecruitUI28 : GuildAsyncRecruitUI30);
    }
}
