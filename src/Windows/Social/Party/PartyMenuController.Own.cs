/*
 * Fills the page of the player's own party and handles the button to leave it.
 * UpdatePartyMemberTask stores members and leader, ShowMembers builds a row for each stored
 * member, and ShowMember completes a row once its profile arrives. SecedeTask asks for
 * confirmation, leaves through partyManager and then closes the window. It holds taskBlockKey
 * meanwhile, which also keeps WatchTheParty from refreshing the page under an open dialog.
 */
using System.Collections;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

// The player's own party, and the button to leave it.
public partial class PartyMenuController
{
    static readonly Color green = new(0, 0.42f, 0.3f);

    /// <summary>Loads the members of the party from the server.</summary>
    IEnumerator UpdatePartyMemberTask()
    {
        // Manager and window take the same reply, because HasChanged compares memberInfos with the
        // manager's list and refreshes the window when the two differ.
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetPartyMemberListStart((members, leader, isArea) =>
        {
            partyManager.SetPartyInfo(members, leader, isArea);
            memberInfos = members;
            leaderInfo = leader;
        }));
    }

    void ShowMembers(PartyInfoContentView page)
    {
        // ShowMembers runs again on the same page whenever the members change. Without clearing,
        // one click would run the handlers of earlier calls too.
        page.bonusButton.OnClick.Clear();
        page.bonusButton.OnClick.Add(() => frameWindowNavigation.PushFrameWindow(BonusEffectController.Create(), isOverlay: false));
        page.okButtonText.Value = GetStringTable(isDissolution ? PartyInfoUI12 : PartyInfoUI7);
        page.okButton.OnClick.Clear();
        page.okButton.OnClick.Add(() => StartTask(SecedeTask()));
        var list = page.scrollView.Content!.Object;
        // Must be read before the rows are destroyed. It is null if no member row is selected or
        // the row's profile has not arrived, and null matches no member below.
        var selected = EventSystem.Current?.Selected?.GetAbove<PlayerListCellViewController>()?.characterProfileRespons?.info.character_no;
        foreach (var row in list.Children)
            row.Destroy();
        foreach (var member in memberInfos)
        {
            var row = PlayerListCellViewController.Create();
            row.Object.SetParent(list, keepWorld: false);
            row.onClick.Add(_ => ProfileWindowController.Create(member.playerNo, navi: frameWindowNavigation));
            // Each row loads in its own task, so the list appears at once and a slow reply holds
            // up only its own row.
            row.StartTask(ShowMember(row, member.playerNo));
            // Keeps the same member selected if others have joined or left.
            if (member.playerNo == selected)
                CanvasManager.instance.LeadTo(row.contentView.button);
        }
        // A full party gets no invite bar; one member below partyMaxMember still does.
        if (memberInfos.Length >= GlobalResources.instance.constData.partyMaxMember)
            return;
        var invite = TextBar.Create(list);
        invite.text.Value = GetStringTable(PartyInfoUI8);
        invite.button.OnClick.Add(() => PartyFriendListController.Create(frameWindowNavigation));
    }

    IEnumerator ShowMember(PlayerListCellViewController row, int playerNo)
    {
        GetCharacterProfileRespons? profile = null;
        yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, playerNo);
        // Without a profile the row stays in the list, but gets no login text, crown or colour
        // here.
        if (profile is not { info: var info })
            yield break;
        var view = row.contentView;
        row.characterProfileRespons = profile;
        view.loginText.Value = Morvik.DataUtil.CreateUserLoginText(info.is_login, info.chanel_no, info.autohunt_flag);
        view.degreeIconImage.Enabled = playerNo == leaderInfo.playerNo;
        view.degreeIconImage.Sprite = SpritePackManager.instance.GetSprite(SpritePackManager.AtlasType.Icon, "CrownIcon");
        if (playerNo == PlayerController.inst.playerNo)
            view.nameText.Color = green;
    }

    IEnumerator SecedeTask()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        // Read once, so that the question and the closing message agree even if the member list
        // changes in between.
        var isLast = isDissolution;
        var isSure = false;
        using (taskBlockGroup.Block(taskBlockKey))
        {
            yield return isLast
                ? YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(PartyInfoUI13), GetStringTable(PartyInfoUI14))
                : YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(PartyMemberSelectUI4),
                    $"{GetStringTable(PartyMemberSelectUI5)}\n{GetStringTable(PartyMemberSelectUI6)}");
            if (!isSure)
                yield break;
            // Leaving also means leaving the room only if others are in it: with ParticipantNum 2
            // a second question follows, with 1 or no room the player just leaves the party.
            if (QuestMapController.instance is { IsRescueable: false, ParticipantNum: > 1 } room)
            {
                yield return QuestMapPartySecede(isYes => isSure = isYes, room);
                if (!isSure)
                    yield break;
            }
            else
            {
                yield return partyManager.PartySecede();
                yield return isLast
                    ? OkDialog.Tell(PartyInfoUI13, PartyInfoUI15)
                    : OkDialog.Tell(PartyInfoUI10, PartyInfoUI11);
            }
        }
        ShutDown();
    }

    /// <summary>Asks whether to leave the party while in one of its rooms, which also means leaving the room.</summary>
    static IEnumerator QuestMapPartySecede(Action<bool> callBack, QuestMapController room)
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(PartyInfoUI10), GetStringTable(PartyInfoUI16));
        if (isSure)
        {
            yield return partyManager.PartySecede();
            // Runs on the room and is not awaited, because this window shuts down right after
            // callBack.
            room.StartTask(room.CheckReturnEntrance());
        }
        callBack(isSure);
    }
}
