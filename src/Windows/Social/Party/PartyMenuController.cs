using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>Lets the player find a party, found one, and look after his own.</summary>
public class PartyMenuController : FrameWindowController
{
    const string taskBlockKey = "PartyMenuController::taskBlockKey";

    public enum Category
    {
        Search,
        Create,
        Info,
        Recruit,
    }

    protected PartyMemberInfo[] memberInfos { get; private set; } = [];
    protected PartyMemberInfo leaderInfo { get; private set; }

    /// <summary>Whether nobody is left if the player goes.</summary>
    protected bool isDissolution => memberInfos.Length < 2;

    /// <summary>Whether other parties have a place here as well.</summary>
    protected virtual bool hasOthers => true;

    public override string frameTitle => GetStringTable(PartyMenuUI6);

    static PartyManager partyManager => PartyManager.inst!;

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.PARTY, () => Create().Object);

    public static PartyMenuController Create(FrameWindowNavigation? navi = null) => Create<PartyMenuController>(navi);

    protected override IEnumerator StartWindow()
    {
        if (!partyManager.partyInfoInitialized)
            yield return CommonUtilBase.WhileConnecting(partyManager.GetPartyInfoExec());
        yield return UpdatePartyMemberTask(null);
        yield return ShowPages();
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        StartTask(WatchTheEnd());
    }

    IEnumerator ShowPages()
    {
        if (hasOthers)
            Add(Category.Search, PartyMenuUI8, "menu-party", "PartySearchContentView");
        if (memberInfos.Length > 0)
        {
            yield return CommonUtilBase.WhileConnecting(partyManager.GetPartyAcceptInfoTask());
            Add(Category.Info, PartyInfoUI4, "menu-friends", "PartyInfoContentView");
            UpdateRecruitCategory();
        }
        else if (hasOthers)
            Add(Category.Create, PartyMenuUI9, "flag-green", "PartyCreateContentView");
        SelectCategory(FindCategoryInfoById((int)Category.Info) ?? categoryInfoList.FirstOrDefault());
    }

    // The party may end, or put the player out, while this is open. Leaving the party leaves the window as well.
    IEnumerator WatchTheEnd()
    {
        while (true)
        {
            yield return new Until(() => memberInfos.Length > 0 && partyManager.memberInfoS.Length == 0 && !taskBlockGroup.CheckBlock(taskBlockKey));
            memberInfos = [];
            ClearCategory();
            yield return ShowPages();
        }
    }

    public override void OnStartContent(CategoryInfo info)
    {
        switch ((Category)info.id)
        {
            case Category.Search:
                info.contentView!.Object.GetOrAdd<PartySearchContentViewWrapper>().onBarClickEvent =
                    party => PartyJoinCheckController.Create(party, frameWindowNavigation);
                break;
            case Category.Info:
                ShowMembers((PartyInfoContentView)info.contentView!);
                break;
            default:
                ShowRecruit(info.contentView!.Object.GetOrAdd<PartyCreateContentViewWrapper>());
                break;
        }
    }

    void Add(Category category, TableData name, string icon, string template) =>
        AddCategory((int)category, GetStringTable(name), $"GELM/Party/{template}", UiWindowNameEnum.PartyMenuWindow).categoryView.SetIcon(icon);

    // The own party, and leaving it.

    static readonly Color green = new(0, 0.42f, 0.3f);

    /// <summary>Asks the server who belongs to the party now.</summary>
    IEnumerator UpdatePartyMemberTask(Action? callBack)
    {
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetPartyMemberListStart((members, leader, isArea) =>
        {
            partyManager.SetPartyInfo(members, leader, isArea);
            memberInfos = members;
            leaderInfo = leader;
        }));
        callBack?.Invoke();
    }

    void ShowMembers(PartyInfoContentView page)
    {
        page.bonusButton.OnClick.Clear();
        page.bonusButton.OnClick.Add(() => frameWindowNavigation.PushFrameWindow(BonusEffectController.Create(), isOverlay: false));
        page.okButtonText.Value = GetStringTable(isDissolution ? PartyInfoUI12 : PartyInfoUI7);
        page.okButton.OnClick.Clear();
        page.okButton.OnClick.Add(() => StartTask(SecedeTask()));
        var list = page.scrollView.Content!.Object;
        foreach (var row in list.Children)
            row.Destroy();
        foreach (var member in memberInfos)
        {
            var row = PlayerListCellViewController.Create();
            row.Object.SetParent(list, keepWorld: false);
            row.onClick.Add(_ => OpenProfile(member.playerNo));
            row.StartTask(ShowMember(row, member.playerNo));
        }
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

    // The leader may have put somebody out there.
    void OpenProfile(int playerNo)
    {
        var profile = ProfileWindowController.Create(playerNo, navi: frameWindowNavigation);
        if (partyManager.leaderCharaNo != PlayerController.inst.playerNo || playerNo == PlayerController.inst.playerNo)
            return;
        profile.onCloseWindowEvent.Add(() =>
        {
            if (this.Exists())
                StartTask(UpdatePartyMemberTask(() =>
                {
                    if (currentCategoryInfo?.contentView is PartyInfoContentView page)
                        ShowMembers(page);
                }));
        });
    }

    IEnumerator SecedeTask()
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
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

    /// <summary>Leaving the party in a room of theirs means leaving the room, too.</summary>
    static IEnumerator QuestMapPartySecede(Action<bool> callBack, QuestMapController room)
    {
        var isSure = false;
        yield return YesNoDialog.Create(isYes => isSure = isYes, GetStringTable(PartyInfoUI10), GetStringTable(PartyInfoUI16));
        if (isSure)
        {
            yield return partyManager.PartySecede();
            room.StartTask(room.CheckReturnEntrance());
        }
        callBack(isSure);
    }

    // Looking for members.

    /// <summary>Only the leader looks for members; the tab says whether he does already.</summary>
    void UpdateRecruitCategory()
    {
        if (partyManager.leaderCharaNo != PlayerController.inst.playerNo)
            return;
        var label = partyManager.recruitFlag ? PartyCreateUI12 : PartyCreateUI11;
        if (FindCategoryInfoById((int)Category.Recruit) is { } known)
            known.categoryView.titleText.Value = GetStringTable(label);
        else
            Add(Category.Recruit, label, "flag-green", "PartyCreateContentView");
    }

    void ShowRecruit(PartyCreateContentViewWrapper page)
    {
        if (partyManager.myPartyAcceptInfo is { } recruit)
            page.CancelMode(() => StartTask(RecruitCancelTask(recruit, page)), recruit);
        else
            page.CreateMode(info => StartTask(RecruitCreateTask(info)));
    }

    IEnumerator RecruitCreateTask(PartyAcceptInfo info)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        if (partyManager.memberInfoS.Length >= GlobalResources.instance.constData.partyMaxMember)
        {
            yield return OkDialog.Tell(PartyJoinCheckUI1, PartyInviteUI6);
            yield break;
        }
        using (taskBlockGroup.Block(taskBlockKey))
            yield return partyManager.PartyOfferingTask(null, info);
        var isDone = partyManager.recruitFlag;
        yield return OkDialog.Tell(PartyJoinCheckUI1, isDone ? PartyJoinCheckUI4 : PartyApplyUI13);
        if (isDone)
            ShutDown();
    }

    IEnumerator RecruitCancelTask(PartyAcceptInfo recruit, PartyCreateContentViewWrapper page)
    {
        if (taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using var busy = taskBlockGroup.Block(taskBlockKey);
        partyManager.CancelRecruit(recruit);
        yield return OkDialog.Tell(PartyMenuUI3, PartyInfoUI9);
        UpdateRecruitCategory();
        ShowRecruit(page);
    }
}

/// <summary>The own party alone.</summary>
public sealed class PartyInfoController : PartyMenuController
{
    protected override bool hasOthers => false;

    public static new PartyInfoController Create(FrameWindowNavigation? navi = null) => Create<PartyInfoController>(navi);
}

/// <summary>The page that lists the members of the own party.</summary>
public sealed class PartyInfoContentView : FrameContentViewAbstract
{
    [Bound] public ScrollView scrollView = null!;
    [Bound] public Button bonusButton = null!, okButton = null!;
    [Bound] public Text okButtonText = null!;
}
