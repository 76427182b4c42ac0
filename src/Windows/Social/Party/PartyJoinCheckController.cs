using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Shows a party that looks for members before the player joins it.</summary>
public sealed partial class PartyJoinCheckController : FrameWindowController
{
    const string EntryKey = "PartyJoinCheckController::PartyEntryInternal";
    const float Patience = 7;

    public enum Category
    {
        Check,
        Members,
    }

    PartyAcceptInfo partyInfo;

    public override string frameTitle => GetStringTable(PartyApplyUI9);

    [ModuleInitializer]
    internal static void Register() => PartyRecruitButton.open = info =>
    {
        if (!GameSystem.inst.nowWindowManager.Exists())
            GameSystem.inst.nowWindowManager = Create(info, null).Object;
    };

    public static PartyJoinCheckController Create(PartyAcceptInfo info, FrameWindowNavigation? navi)
    {
        var window = Create<PartyJoinCheckController>(navi);
        window.partyInfo = info;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        yield return CommonUtilBase.WhileConnecting(SetPartyMemberInfoTask(partyInfo.party_no));
        AddCategory((int)Category.Check, GetStringTable(PartyJoinCheckUI1), "GELM/Party/PartyCreateContentView");
        AddCategory((int)Category.Members, GetStringTable(PartyInfoUI4), "");
        SelectCategoryById((int)Category.Check);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        info.id == (int)Category.Members ? PlayerListContentViewController.Create().view : base.CreateContent(info);

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.id == (int)Category.Members)
            ShowMembers(info.contentView!.Get<PlayerListContentViewController>()!);
        else
            ShowCheck((PartyCreateContentView)info.contentView!);
    }

    void ShowCheck(PartyCreateContentView page)
    {
        var hasPassword = partyInfo.password is { Length: > 0 };
        page.SetInfo(partyInfo with { password = "" });
        page.ChangeSelectableEnabled(false);
        page.amountInput.upButton.Object.Active = false;
        page.amountInput.downButton.Object.Active = false;
        page.passwordText.Object.Active = hasPassword;
        page.passwordInputField.Object.Active = hasPassword;
        page.passwordInputField.Interactable = hasPassword;
        page.passwordText.Value = GetStringTable(PartyPasswordInputUI1);
        if (page.passwordInputField.Placeholder is Text hint)
            hint.Value = GetStringTable(PartyPasswordInputUI2);
        page.okButtonText.Value = GetStringTable(PartyJoinCheckUI2);
        page.okButton.OnClick.Add(() => StartTask(PartyEntryInternal(partyInfo, page.passwordInputField.Text)));
    }

    static bool CheckInspection(PartyAcceptInfo info) =>
        PlayerController.inst.playerStatus.Inspection is var power && power >= info.min_fighting_power && power <= info.max_fighting_power;

    IEnumerator PartyEntryInternal(PartyAcceptInfo info, string password)
    {
        if (taskBlockGroup.CheckBlock(EntryKey))
            yield break;
        var result = GAMEAPIRESULT_FAIL;
        var hasLeft = false;
        using (taskBlockGroup.Block(EntryKey))
        {
            if (!CheckInspection(info))
            {
                yield return OkDialog.Tell(PartyApplyUI6, PartyApplyUI14);
                yield break;
            }
            if (PartyManager.inst!.IsPartyAffiliation())
            {
                var isSure = false;
                yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(Common_Confirm_Title), GetStringTable(ApplyPromptUI23));
                if (!isSure)
                    yield break;
            }
            yield return CommonUtilBase.WhileConnecting(PartyEntryTask(answer => result = answer, () => hasLeft = true, info, password));
            if (result == GAMEAPIRESULT_INVAILD_PASSWORD)
            {
                yield return OkDialog.Tell(PartyPasswordInputUI5, PartyPasswordInputUI6);
                yield break;
            }
        }
        yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(PartyApplyUI9, PartyApplyUI10) : OkDialog.Tell(PartyApplyUI11, PartyApplyUI12);
        // A room of the old party is left with it.
        if (hasLeft && QuestMapController.instance is { IsRescueable: false } room)
            room.StartTask(room.CheckReturnEntrance());
        ShutDown();
    }

    // The server looks at everything else first: the old party is left only for one that takes the player.
    static IEnumerator PartyEntryTask(Action<ServerApiResult> dest, Action onLeft, PartyAcceptInfo info, string password)
    {
        var party = PartyManager.inst!;
        var result = GAMEAPIRESULT_FAIL;
        yield return Ask();
        if (result == GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD)
        {
            yield return party.PartySecede();
            onLeft();
            yield return Ask();
        }
        if (result == GAMEAPIRESULT_OK)
        {
            yield return party.GetPartyInfoExecCor();
            yield return party.GetPartyAcceptInfoTask();
        }
        dest(result);

        TaskHandle Ask() => NetManager.inst.ExchangePacket<PartyTakeupAllChannelResponse>(reply => result = reply.result,
            new PartyTakeupAllChannelRequest(info.seatNo, password, info.leader_no), Patience);
    }
}
