/*
 * Runs the guild board window: it loads the player's guild, application and block list, and offers
 * the pages that fit them. Register makes the window reachable from the guild board NPC and from
 * the guild manager. Opening the window, an answered or withdrawn application and the return from
 * another window can lead to Initialize, which clears the pages, waits for Ask and adds them anew.
 * The replies stay in fields that the pages are built from, so pages are added only after
 * Initialize has checked the player's own replies for null.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static GuildRecruitListRespons;
using static ServerApiResult;
using static StringTable.TableData;
using static StringTable;

namespace GELM;

/// <summary>The window in which players find or found a guild, and guilds look for members.</summary>
public sealed class GuildRecruitWindowCntroller : FrameWindowController
{
    /// <summary>
    /// The numeric values serve as page ids: Add casts to int, and CreateContent and OnStartContent
    /// compare or cast back.
    /// </summary>
    public enum Category
    {
        Search,
        Recruiting,
        Requesting,
        Create,
    }

    /// <summary>
    /// Keyed by guild number and kept across Initialize, so an entry stays as first loaded for as
    /// long as the window lives.
    /// </summary>
    readonly Dictionary<int, GuildInfoGetRespons> guildInfoCacheDic = [];
    /// <summary>
    /// The own guild's reply is reset before each load, so null afterwards means that this load
    /// brought nothing. The other one is filled only while an application is pending.
    /// </summary>
    GuildInfoGetRespons? selfGuildInfoGetRespons, requestingGuildInfoGetRespons;
    GuildRecruitGetRespons? selfGuildRecruitInfo, requestingGuildRecruitGetRespons;
    GuildApplicationGetRespons? guildApplicationGetRespons;
    BlackListElement[] blackList = [];
    Category firstCategory;
    /// <summary>
    /// Set by the event and consumed in OnUpdate, so an answer that arrives at a bad moment is
    /// postponed, not lost.
    /// </summary>
    bool isAnswered;

    public override string frameTitle => GetStringTable(GuildBoardMenuUI8);

    /// <summary>
    /// May be read only once the guild's reply has arrived. A guild number of 0 means that the
    /// player has no guild.
    /// </summary>
    bool hasGuild => selfGuildInfoGetRespons!.info.guild_no > 0;
    /// <summary>
    /// The pattern is false for null, so this can be read before the application has been loaded or
    /// after its loading has failed.
    /// </summary>
    bool isRequesting => guildApplicationGetRespons is { enable: true, guild_no: > 0 };

    /// <summary>
    /// The runtime calls this when the module is loaded, so both entries exist without an explicit
    /// call.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        NpcServices.AddWindow(NPCType.GuildBoard, _ => Create().Object);
        GuildManagerWindowController.AddWindow(GuildManagerWindowController.Category.Recruit, GuildBoardMenuUI3, "menu-friends",
            (guild, navigation) => Create(navigation, guild.IsBelong ? Category.Recruiting : Category.Search));
    }

    /// <param name="navi">Stack of windows on which the window opens.</param>
    /// <param name="first">Page shown first, if the player may see it.</param>
    public static GuildRecruitWindowCntroller Create(FrameWindowNavigation? navi = null, Category first = Category.Search)
    {
        var window = Create<GuildRecruitWindowCntroller>(navi);
        // Must be set before Initialize reads it, which falls back on it while no page is open.
        window.firstCategory = first;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        Follow(GuildManager.onApplicationAnswered, () => isAnswered = true);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
        yield return Initialize();
    }

    // Loads the pages again when a guild has answered the player, but not while the player is typing.
    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Initialize clears the flag before it loads, so an answer that comes during the loading
        // sets it again and causes another load.
        if (isAnswered && isInFront && canGoBack && !InputField.TakesKeys)
            StartTask(Initialize());
    }

    /// <summary>
    /// Loads the player's guild and application, and adds the pages that apply. The current page stays open if it still exists.
    /// </summary>
    IEnumerator Initialize()
    {
        // Read before ClearCategory, because the open page is needed afterwards to find its
        // successor.
        var wanted = currentCategoryInfo?.id ?? (int)firstCategory;
        isAnswered = false;
        ClearCategory();
        selfGuildInfoGetRespons = null;
        selfGuildRecruitInfo = null;
        guildApplicationGetRespons = null;
        yield return CommonUtilBase.WhileConnecting(Ask());
        // The block list is not checked here, so the window does not close over it.
        if (selfGuildInfoGetRespons is null || selfGuildRecruitInfo is null || guildApplicationGetRespons is null)
        {
            // Closes the window at once, because it would stand empty behind the message.
            OkDialog.Create(null, frameTitle, SystemUI1);
            Close();
            yield break;
        }
        Add(Category.Search, GuildBoardMenuUI2, "menu-guild");
        // Members without the leader's role or the permission do not get this page. A guild number
        // of 0 rules it out as well, whatever the flag says.
        if (hasGuild && (selfGuildInfoGetRespons.info.leader_no == PlayerController.inst.playerNo || GuildManager.permmisionFlag))
            Add(Category.Recruiting, GuildBoardMenuUI3, "menu-friends");
        if (isRequesting)
            Add(Category.Requesting, GuildBoardMenuUI9, "menu-mail");
        if (!hasGuild)
            Add(Category.Create, GuildCreateUI1, "guild-emblem");
        // The wanted page may not have been added. If Recruiting was asked for by a member without
        // permission, the lookup gives null and the first page opens; one exists because Search is
        // added unconditionally.
        SelectCategory(FindCategoryInfoById(wanted) ?? categoryInfoList[0]);
    }

    /// <summary>
    /// The requests run one after another, because the application's reply decides whether the
    /// requested guild has to be loaded too.
    /// </summary>
    IEnumerator Ask()
    {
        yield return CommonApi.GetGuildInfoStart(reply => selfGuildInfoGetRespons = reply, 0, true, false, true);
        yield return CommonApi.GetGuildRecruitStart(reply => selfGuildRecruitInfo = reply);
        yield return CommonApi.GetGuildApplicationStart(reply => guildApplicationGetRespons = reply);
        if (isRequesting)
        {
            // Copied to a local, so that both requests concern the same guild even if the field is
            // replaced between them.
            var asked = guildApplicationGetRespons!.guild_no;
            yield return LoadGuildInfoGetResponsWithCache(guild => requestingGuildInfoGetRespons = guild, asked);
            yield return CommonApi.GetGuildRecruitStart(reply => requestingGuildRecruitGetRespons = reply, asked);
        }
        yield return CommonApi.BlackListGetStart(players => blackList = players);
    }

    /// <summary>Loads the data of a guild. They are cached, so that each guild is loaded only once.</summary>
    public IEnumerator LoadGuildInfoGetResponsWithCache(Action<GuildInfoGetRespons> dest, int guildNo)
    {
        // A failed load leaves no entry, so dest is not called and the next call asks the server
        // again. With an entry, dest runs without any request.
        if (!guildInfoCacheDic.ContainsKey(guildNo))
            yield return CommonApi.GetGuildInfoStart(reply => guildInfoCacheDic[guildNo] = reply, guildNo, true, false, true);
        if (guildInfoCacheDic.TryGetValue(guildNo, out var guild))
            dest(guild);
    }

    void Add(Category category, TableData name, string icon) =>
        AddCategory((int)category, GetStringTable(name), "", UiWindowNameEnum.GuildBoardMenu).categoryView.SetIcon(icon);

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) => (Category)info.id switch
    {
        Category.Search => GuildSearchContentViewController.Create().view,
        Category.Recruiting => CreateRecruiting(),
        Category.Requesting => CreateRequest(),
        _ => GuildCreateContentController.Create(this).CreateContentView(),
    };

    public override void OnStartContent(CategoryInfo info)
    {
        if (info.id == (int)Category.Create)
            GuildCreateContentController.Create(this).OnStartContent();
    }

    /// <summary>
    /// Loads the pages again after another window has closed. The list of guilds stays as it was, unless the player has applied to a guild.
    /// </summary>
    public override void OnBackController()
    {
        // On the search page, only a mismatch causes a reload. If the player has just applied,
        // isRequesting is true but no Requesting page exists, so Initialize adds it.
        if (currentCategoryInfo is { id: not (int)Category.Search } || isRequesting != ExistsCategory((int)Category.Requesting))
            StartTask(Initialize());
    }

    /// <summary>Whether the player has blocked this character.</summary>
    public bool IsBlocked(int characterNo) => Array.Exists(blackList, player => player.charactor_no == characterNo);

    /// <summary>
    /// Storing the new application makes isRequesting true without a request, which
    /// OnBackController then compares with the existing pages.
    /// </summary>
    public void OnClickGuildBar(GuildInfoGetRespons guild, GuildRecruitInfo recruit) =>
        GuildRecruitDetailWindowCntroller.Create(guild, recruit, guildApplicationGetRespons!, frameWindowNavigation)
            .onJoinRequest.Add(application => guildApplicationGetRespons = application);

    GuildRecruitDetailContentView? CreateRequest()
    {
        if (requestingGuildInfoGetRespons is null || requestingGuildRecruitGetRespons is null)
            return null;
        var page = GuildRequestCancelContentViewController.Create(requestingGuildInfoGetRespons, requestingGuildRecruitGetRespons);
        // The event is raised after failed attempts too, so the pages are loaded again whatever
        // the outcome.
        page.onRequestCancel.Add(() => StartTask(Initialize()));
        return page.view;
    }

    GuildRecruitSettingContentView CreateRecruiting()
    {
        var page = GuildRecruitSettingContentViewController.Create(selfGuildInfoGetRespons!, selfGuildRecruitInfo!);
        page.onClickRecruitSetting.Add(() => StartTask(OnClickRecruitSetting(page)));
        return page.view;
    }

    IEnumerator OnClickRecruitSetting(GuildRecruitSettingContentViewController page)
    {
        // Ignores a click while another task holds the block. The block taken below lasts until
        // the iterator ends, thus also while the dialogs are open.
        if (taskBlockGroup.isBlocking)
            yield break;
        using var busy = taskBlockGroup.Block();
        var wasLooking = page.guildRecruitInfo.is_recruit;
        var setting = page.currentSettingInfo;
        var result = GAMEAPIRESULT_FAIL;
        // Zero is refused only for a start, because Change sends an amount of 0 to stop the
        // search.
        if (!wasLooking && setting.amount == 0)
        {
            yield return OkDialog.Create(null, "", GetStringTable(GuildAsyncRecruitUI40, FriendManagerUI16));
            yield break;
        }
        yield return CommonUtilBase.WhileConnecting(Change());
        // The page also takes the new data if the server's state differs from the one the player
        // saw. If a start is refused but the search turns out to be running already, the page
        // switches to the running state.
        var isDone = result == GAMEAPIRESULT_OK;
        // Keeps the player's input on the page if the server has refused the change.
        if (isDone || selfGuildRecruitInfo!.is_recruit != wasLooking)
            page.guildRecruitInfo = selfGuildRecruitInfo!;
        yield return wasLooking
            ? OkDialog.Tell(isDone ? GuildAsyncRecruitUI12 : GuildAsyncRecruitUI14, isDone ? GuildAsyncRecruitUI13 : GuildAsyncRecruitUI15)
            : OkDialog.Tell(isDone ? GuildAsyncRecruitUI16 : GuildAsyncRecruitUI19, result switch
            {
                GAMEAPIRESULT_OK => GetStringTable(GuildAsyncRecruitUI17),
                GAMEAPIRESULT_TOO_MANY_AMOUNT => GetStringTable(GuildAsyncRecruitUI40),
                GAMEAPIRESULT_PARTY_PERMISSION_ERROR => NotPossibleAnyMore,
                _ => GetStringTable(GuildAsyncRecruitUI20),
            });

        IEnumerator Change()
        {
            // One call serves both directions. A running search gets amount 0 and ends; otherwise
            // the chosen amount starts it.
            yield return CommonApi.SetGuildRecruitStart(answer => result = answer, wasLooking ? 0 : setting.amount, setting.minLv, setting.maxLv,
                setting.message, setting.policyId, setting.combatPotentialMin, setting.combatPotentialMax);
            // Asked even after a refusal, because the comparison after Change needs the server's
            // present state.
            yield return CommonApi.GetGuildRecruitStart(reply => selfGuildRecruitInfo = reply);
        }
    }
}
