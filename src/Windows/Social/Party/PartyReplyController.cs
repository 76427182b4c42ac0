/*
 * Answers an invitation to a party with yes or no. Register ties this window to party invitations
 * in ApplyCheckController. Prepare loads the inviting party's members into member_infos, which
 * Fill and ListMembers then show, so it has to finish before Fill runs. ReplyTask sends the answer
 * through PartyEntry and picks the message for its result.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static FriendManager;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window that answers an invitation to a party.</summary>
public sealed class PartyReplyController : ApplyController
{
    PartyInfoFromPartyNoResponse.MemberInfo[] member_infos = [];

    protected override ApplyKind kind => ApplyKind.Party;
    protected override TableData title => ApplyPromptUI1;

    [ModuleInitializer]
    internal static void Register() =>
        ApplyCheckController.AddKind(ApplyKind.Party, ApplyMessage.TYPE.Apply_Party, ApplyCheckUI2, "menu-party", ApplyCheckUI5, Create<PartyReplyController>);

    protected override IEnumerator Prepare()
    {
        // A null list becomes an empty one, so Fill shows a count of 0 and ListMembers adds no
        // bars.
        yield return CommonApi.GetPartyMemberInfoFromPartyNo((_, members) => member_infos = members ?? [], apply.party_no);
    }

    protected override void Fill(ApplyContentView page)
    {
        page.ProfileButton.Object.Active = false;
        // The name is escaped because the text is read as markup, in which a name with markup
        // characters would change the display.
        page.DescriptionText.Value = $"{GetStringTable(ApplyPromptUI3, Markup.Escape(apply.name))}{GetStringTable(ApplyPromptUI4)}";
        page.MemberTitleText.Value = GetStringTable(PartyJoinCheckUI5, member_infos.Length, GlobalResources.instance.constData.partyMaxMember);
        // Not awaited, so the texts appear at once and the member bars follow.
        StartTask(ListMembers(page));
    }

    protected override IEnumerator ReplyTask(bool isYes)
    {
        var party = PartyManager.inst!;
        // If the inviter is already in the player's party there is nothing to answer, so a message
        // is shown and no reply is sent.
        if (party.IsPartyMember(apply.playerNo))
        {
            yield return OkDialog.Tell(title, ApplyPromptUI15, Markup.Escape(apply.name));
            yield break;
        }
        yield return PartyEntry.Enter(dest => CommonApi.AnswerPartyInviteStart(dest, apply.playerNo, isYes), () => isUpdate = false, result =>
        {
            if (result != GAMEAPIRESULT_OK)
                return OkDialog.Tell(ApplyPromptUI11, ApplyPromptUI12);
            // Only a yes changes the player's party; a no leaves the manager's data as it is.
            if (isYes)
            {
                party.PartyReset();
                party.GetPartyInfoExec();
            }
            return OkDialog.Tell(title, isYes ? ApplyPromptUI9 : ApplyPromptUI10);
        });
    }

    IEnumerator ListMembers(ApplyContentView page)
    {
        // Profiles are requested one after another, which keeps the bars in the order of
        // member_infos. A member without a profile is skipped, so there can be fewer bars than the
        // title counts.
        foreach (var member in member_infos)
        {
            GetCharacterProfileRespons? profile = null;
            yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, member.character_no);
            // The page may have been closed while the profile was loading.
            if (profile is not null && page.Exists())
                page.CreateBar(PlayerListData.Convert(profile.info), () => OpenProfile(member.character_no));
        }
    }
}
