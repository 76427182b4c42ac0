using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>The window of parties, in which players find a party, found one, or manage their own party.</summary>
public partial class PartyMenuController : FrameWindowController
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

    /// <summary>Whether the party ends if the player leaves.</summary>
    protected bool isDissolution => memberInfos.Length < 2;

    /// <summary>Whether the window also has pages for finding and founding parties.</summary>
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
        yield return UpdatePartyMemberTask();
        yield return ShowPages();
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        StartTask(WatchTheParty());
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

    // Refreshes the window when members join or leave, and rebuilds its tabs when the player joins a party or no longer has one.
    IEnumerator WatchTheParty()
    {
        while (true)
        {
            yield return new Until(() => isInFront && !taskBlockGroup.CheckBlock(taskBlockKey) && HasChanged);
            var wasIn = memberInfos.Length > 0;
            memberInfos = partyManager.memberInfoS;
            leaderInfo = partyManager.leaderInfo ?? default;
            if (wasIn && memberInfos.Length > 0)
            {
                UpdateRecruitCategory();
                if (currentCategoryInfo?.contentView is PartyInfoContentView page)
                    ShowMembers(page);
                continue;
            }
            ClearCategory();
            yield return ShowPages();
        }
    }

    // Whether the page must be refreshed because the party's members have changed. Pages on which the leader writes a text for new members
    // are never refreshed, so that nothing typed is lost.
    bool HasChanged => !memberInfos.Select(member => member.playerNo).SequenceEqual(partyManager.memberInfoS.Select(member => member.playerNo))
        && currentCategoryInfo is not { id: (int)Category.Create or (int)Category.Recruit };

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

    // Search for new members.

    /// <summary>Adds or renames the tab for the search, which only leaders have. Its text depends on whether a search is running.</summary>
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
            page.CancelMode(() => StartTask(taskBlockGroup.Alone(() => RecruitCancelTask(recruit, page), taskBlockKey)), recruit);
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
        // The former leader has come back online and leads the party again, so the player can no longer start a search.
        var isOver = !isDone && partyManager.leaderCharaNo != 0 && partyManager.leaderCharaNo != PlayerController.inst.playerNo;
        yield return isOver ? OkDialog.Create(null, GetStringTable(PartyJoinCheckUI1), NotPossibleAnyMore)
            : OkDialog.Tell(PartyJoinCheckUI1, isDone ? PartyJoinCheckUI4 : PartyApplyUI13);
        if (isDone || isOver)
            ShutDown();
    }

    IEnumerator RecruitCancelTask(PartyAcceptInfo recruit, PartyCreateContentViewWrapper page)
    {
        partyManager.CancelRecruit(recruit);
        yield return OkDialog.Tell(PartyMenuUI3, PartyInfoUI9);
        UpdateRecruitCategory();
        ShowRecruit(page);
    }
}

/// <summary>The window of the player's own party, without the pages for finding other parties.</summary>
public sealed class PartyInfoController : PartyMenuController
{
    protected override bool hasOthers => false;

    public static new PartyInfoController Create(FrameWindowNavigation? navi = null) => Create<PartyInfoController>(navi);
}

/// <summary>The page with the members of the player's party.</summary>
public sealed class PartyInfoContentView : FrameContentViewAbstract
{
    [Bound] public ScrollView scrollView = null!;
    [Bound] public Button bonusButton = null!, okButton = null!;
    [Bound] public Text okButtonText = null!;
}
