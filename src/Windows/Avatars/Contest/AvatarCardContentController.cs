/*
 * Loads a contest entry from the server and fills the page with its appearance, name, like count
 * and the players who liked it. UpdateContent starts UpdateContentInternal, which stores playerNo
 * and contestNo, sends two requests and then decides whether the like button works. A press runs
 * Vote, which relies on those two fields, sends the like and reads the count again. Pressing the
 * icon of a player who liked the entry opens that player's profile.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ServerApiResult;
using static StringTable;
using static StringTable.TableData;

/// <summary>Shows a player's entry in a costume contest and who likes it, and lets the player like it too.</summary>
public sealed class AvatarCardContentController : FrameContentViewControllerAbstract
{
    [Bound] Sprite niceIconUnVoteSprite = null!, niceIconVotedSprite = null!;
    /// <summary>
    /// Owner and contest of the entry shown, kept after loading because Vote and isRunning need
    /// them.
    /// </summary>
    int playerNo, contestNo;
    AvatarCardContentView? _contentView;

    public AvatarCardContentView contentView => _contentView ??= Object.Get<AvatarCardContentView>()!;

    // Entries of past contests cannot be liked: the server would count the like for the running contest, where the player may have another
    // appearance.
    bool isRunning => contestNo == 0
        || GlobalResources.instance.avatarNiceRankingTimeTableData.CheckActiveContest(contestNo, SceneManager.serverTimeManager.EmulationTime);

    /// <summary>
    /// Lowest level at which a player can like entries; a player of exactly this level can.
    /// </summary>
    static int voteMiniLevel => GlobalResources.instance.constData.contestVoteLevel;

    public static AvatarCardContentController Create() =>
        UIUtil.CreateUI<AvatarCardContentView>("GELM/AvatarContest/AvatarCardContentView").Object.GetOrAdd<AvatarCardContentController>();

    /// <summary>
    /// Adds the page to the profile window when the assembly's module is initialised. The last
    /// callback accepts only windows that have both a contest and an entry number.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => ProfileWindowController.AddPage(ProfileWindowController.CategoryType.AvatarContestEntry, AvatarRankingUI8, "act-like", Create,
        (page, window) => page.UpdateContent(window.playerNo, window.contestNo ?? 0, window.entryNo ?? 0),
        window => window is { contestNo: not null, entryNo: not null });

    /// <summary>Message for an error that the server reported; null if players are not told.</summary>
    public static TableData? MessageFor(ServerApiResult result) => result switch
    {
        GAMEAPIRESULT_FAIL or GAMEAPIRESULT_DB_FAIL => AvatarRankingAPI_2,
        GAMEAPIRESULT_INVAILD_SETTING or GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_TIME_TABLE => AvatarRankingAPI_3,
        GAMEAPIRESULT_AVATAR_NICE_NOT_VOTE_SAME_ACCOUNT_NO => AvatarRankingAPI_4,
        GAMEAPIRESULT_AVATAR_NICE_NOT_FOUND_ENTRY_INFO => AvatarRankingAPI_5,
        GAMEAPIRESULT_AVATAR_NICE_ALREADY_VOTE => AvatarRankingAPI_6,
        _ => null,
    };

    /// <param name="playerNo">Owner of the entry.</param>
    /// <param name="contestNo">ID of the contest; 0 for the running one.</param>
    /// <param name="entryNo">ID of the entry, derived from the player's and the contest's ID.</param>
    public void UpdateContent(int playerNo, int contestNo, int entryNo)
    {
        // Stops a load that is still waiting for an earlier entry, so that its late reply cannot
        // overwrite the new one.
        StopAllTasks();
        StartTask(UpdateContentInternal(playerNo, contestNo));
    }

    protected override void OnCreate()
    {
        contentView.avatarListTitleLabel.Value = GetStringTable(AvatarRankingUI4);
        contentView.niceCountLabel.Value = "";
        // Stays off until a loaded entry shows that it can be liked.
        contentView.niceButton.Interactable = false;
        contentView.niceButton.OnClick.Add(() => StartTask(Vote()));
    }

    IEnumerator UpdateContentInternal(int player, int contest)
    {
        playerNo = player;
        contestNo = contest;
        AvatarNiceGetEntryStatusResponse? entry = null;
        var isVote = false;
        yield return CommonUtilBase.WhileConnecting(Ask());
        if (entry is not { data.isEntry: true })
        {
            contentView.playerNameText.Value = "";
            // A reply without an entry is reported to the player. If no reply came, entry is still
            // null and no message is added here.
            if (entry is not null)
                OkDialog.Tell(Common_Confirm_Title, AvatarRankingAPI_5);
            yield break;
        }
        var look = new AvatarDisplay(entry.data, AvatarUtil.GetEquipId);
        // The name may contain markup characters, which must appear as text and not change the
        // label's format.
        contentView.playerNameText.Value = Markup.Escape(entry.data.characterName ?? "");
        contentView.niceCountLabel.Value = $"{entry.data.nicePoint}";
        // The vote check is asked without a contest number, so its answer is used only while this
        // contest is running. The button also needs a sufficient level and, inside a profile
        // window, that isGone is not set. With a minimum level of 10, level 10 passes and level 9
        // does not.
        SetNiceIcon(isVote && isRunning, isRunning && frameWindowController is not ProfileWindowController { isGone: true }
            && PlayerController.inst.playerStatus.level >= voteMiniLevel);
        foreach (var voter in entry.data.votedCharacterNoS ?? [])
        {
            var icon = AvatarNiceHistoryIconViewController.Create();
            icon.Object.SetParent(contentView.voteHistoryIconRoot, keepWorld: false);
            icon.UpdateContentView(voter);
            icon.onClickEvent.Add(OnClickNiceHistoryButton);
        }
        // The rows are added before the wait for the model, so they can be read while it loads.
        AvatarEntryContentCellController.Create(look, contentView.scrollRect.Content!.Object);
        contentView.avatarViewer.enablePreview = true;
        yield return contentView.avatarViewer.PreviewStart(look);

        // Sends the requests one after the other and stores the replies in the outer method's
        // variables, which are read only after both have ended.
        IEnumerator Ask()
        {
            yield return CommonApi.AvatarNiceGetEntryStatusStart(reply => entry = reply, player, contest, 0);
            yield return CommonApi.AvatarNiceIsVoteCheckStart(reply => isVote = reply.isVote, player);
        }
    }

    /// <summary>
    /// Sets whether the button works together with its frame and colour, so the three cannot
    /// disagree. The sprite depends only on the vote, so a liked entry keeps its mark while the
    /// button is off.
    /// </summary>
    public void SetNiceIcon(bool isVote, bool valid)
    {
        contentView.niceButton.Interactable = valid;
        contentView.niceButtonFrame.Enabled = valid;
        contentView.niceIcon.Color = valid ? GameConstants.BasicBarColor_Default : GameConstants.BasicBarColor_UnUsed;
        contentView.niceIcon.Sprite = isVote ? niceIconVotedSprite : niceIconUnVoteSprite;
    }

    IEnumerator Vote()
    {
        // Starts as a failure, so a request that ends without a reply gives the failure message.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(CommonApi.AvatarNiceVoteStart(reply => result = reply.result, playerNo));
        if (result == GAMEAPIRESULT_OK)
        {
            // The count is read from the server instead of raised by one, because others may have
            // liked the entry since it was loaded.
            yield return CommonUtilBase.WhileConnecting(CommonApi.AvatarNiceGetEntryStatusStart(
                reply => contentView.niceCountLabel.Value = $"{reply.data.nicePoint}", playerNo, contestNo, 0));
            // The button stays on after a like; a repeated one is left to the server, whose
            // refusal has its own message.
            SetNiceIcon(true, true);
        }
        else if (MessageFor(result) is { } message)
            OkDialog.Tell(Common_Confirm_Title, message);
    }

    // A profile that was opened from another one replaces it, so that profiles do not pile up.
    void OnClickNiceHistoryButton(int voter)
    {
        // Read before the pop, which may take away the window of this page, while the new profile
        // still needs the stack.
        var navi = frameWindowController.frameWindowNavigation;
        // With fewer than two windows this gives null, and nothing is popped.
        if (navi.frameWindowStack.ElementAtOrDefault(1) is ProfileWindowController)
            navi.PopFrameWindow();
        ProfileWindowController.Create(voter, ProfileWindowController.CategoryType.Profile, [ProfileWindowController.CategoryType.Profile], navi);
    }
}
