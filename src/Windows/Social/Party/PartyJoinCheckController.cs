using System.Collections;
using System.Runtime.CompilerServices;
using static Morvik.SortUtil;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Shows a party that looks for members before the player joins it.</summary>
public sealed class PartyJoinCheckController : FrameWindowController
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
            yield return CommonUtilBase.WhileConnecting(PartyEntryTask(answer => result = answer, info, password));
            if (result == GAMEAPIRESULT_INVAILD_PASSWORD)
            {
                yield return OkDialog.Tell(PartyPasswordInputUI5, PartyPasswordInputUI6);
                yield break;
            }
        }
        yield return result == GAMEAPIRESULT_OK ? OkDialog.Tell(PartyApplyUI9, PartyApplyUI10) : OkDialog.Tell(PartyApplyUI11, PartyApplyUI12);
        ShutDown();
    }

    // The server looks at everything else first: the old party is left only for one that takes the player.
    static IEnumerator PartyEntryTask(Action<ServerApiResult> dest, PartyAcceptInfo info, string password)
    {
        var party = PartyManager.inst!;
        var result = GAMEAPIRESULT_FAIL;
        yield return Ask();
        if (result == GAMEAPIRESULT_ALREADY_IN_PARTY_OR_GUILD)
        {
            yield return party.PartySecede();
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

    // Who belongs to it.

    static readonly SortType[] sortTypes =
        [SortType.Default, SortType.Name, SortType.LvAsc, SortType.LvDesc, SortType.Job, SortType.id, SortType.LoginAsc, SortType.LoginDesc];

    readonly List<GetCharacterProfileRespons> memberProfileList = [];

    IEnumerator SetPartyMemberInfoTask(long partyNo)
    {
        PartyInfoFromPartyNoResponse.MemberInfo[] members = [];
        yield return CommonApi.GetPartyMemberInfoFromPartyNo((_, found) => members = found ?? [], partyNo);
        foreach (var member in members)
            yield return CommonApi.GetCharacterProfileStart(memberProfileList.Add, member.character_no);
    }

    void ShowMembers(PlayerListContentViewController page)
    {
        page.onClickCell.Add(row => ProfileWindowController.Create(row.characterProfileRespons!.info.character_no, navi: frameWindowNavigation));
        page.onChangeSortType.Add(index => UpdateGuldMemberList(sortTypes[index], page));
        page.SetMemberCount(GlobalResources.instance.constData.partyMaxMember, memberProfileList.Count);
        page.SetSortLabels(SortTitles(sortTypes));
        UpdateGuldMemberList(SortType.Default, page);
    }

    void UpdateGuldMemberList(SortType sortType, PlayerListContentViewController page)
    {
        switch (sortType)
        {
            case SortType.Name: SortString(memberProfileList, member => member.info.character_name); break;
            case SortType.LvAsc: SortNumberAsc(memberProfileList, member => member.info.level, isSameChange: true); break;
            case SortType.LvDesc: SortNumberDesc(memberProfileList, member => member.info.level, isSameChange: true); break;
            case SortType.Job: SortString(memberProfileList, member => GlobalResources.instance.jobData.FindByJobID(member.info.job_no)?.name); break;
            case SortType.id: SortNumberAsc(memberProfileList, member => member.info.character_no, isSameChange: true); break;
            case SortType.LoginAsc: SortDateAsc(memberProfileList, member => member.info.login_date); break;
            case SortType.LoginDesc: SortDateDesc(memberProfileList, member => member.info.login_date); break;
            default: SortNumberDesc(memberProfileList, member => member.info.character_no == partyInfo.leader_no ? 1 : 0, isSameChange: true); break;
        }
        page.ClearCellAll();
        foreach (var member in memberProfileList)
        {
            var row = PlayerListCellViewController.Create();
            row.characterProfileRespons = member;
            page.AddCell(row);
        }
    }
}
