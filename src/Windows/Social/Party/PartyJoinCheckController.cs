using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>The window that shows a party before the player joins it.</summary>
public sealed partial class PartyJoinCheckController : FrameWindowController
{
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
        page.okButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(() => PartyEntryInternal(partyInfo, page.passwordInputField.Text))));
    }

    static bool CheckInspection(PartyAcceptInfo info) =>
        PlayerController.inst.playerStatus.Inspection is var power && power >= info.min_fighting_power && power <= info.max_fighting_power;

    IEnumerator PartyEntryInternal(PartyAcceptInfo info, string password)
    {
        if (!CheckInspection(info))
        {
            yield return OkDialog.Tell(PartyApplyUI6, PartyApplyUI14);
            yield break;
        }
        var mayTryAgain = false;
        yield return PartyEntry.Enter(dest => NetManager.inst.ExchangePacket<PartyTakeupAllChannelResponse>(reply => dest(reply.result),
            new PartyTakeupAllChannelRequest(info.seatNo, password, info.leader_no), Patience), () => mayTryAgain = true, result =>
        {
            mayTryAgain = result == GAMEAPIRESULT_INVAILD_PASSWORD;
            if (mayTryAgain)
                return OkDialog.Tell(PartyPasswordInputUI5, PartyPasswordInputUI6);
            if (result != GAMEAPIRESULT_OK)
                return OkDialog.Tell(PartyApplyUI11, PartyApplyUI12);
            PartyManager.inst!.GetPartyInfoExec();
            PartyManager.inst.GetPartyAcceptInfo();
            return OkDialog.Tell(PartyApplyUI9, PartyApplyUI10);
        });
        if (!mayTryAgain)
            ShutDown();
    }
}
