using System.Collections;
using static GELM.ProfileFunctionContentViewController.FunctionType;
using static GetCharacterProfileRespons;
using static StringTable;

namespace GELM;

/// <summary>
/// Lists the functions for another player on their profile. Features add their own functions in parts of this class, which lie in their own
/// folders:
/// <see cref="AddFunction"/> adds a function, and <see cref="AddFacts"/> loads the data that decide whether it is shown.
/// </summary>
public sealed partial class ProfileFunctionContentViewController : FrameContentViewControllerAbstract
{
    static readonly Dictionary<FunctionType, Function> Functions = [];
    static readonly List<Func<ProfileFunctionContentViewController, IEnumerator>> Facts = [];

    ProfileFunctionContentView? _contentView;
    TaskHandle? running;

    public int playerNo { get; private set; }
    public CharacterProfileInfo profileInfo { get; private set; }

    /// <summary>Functions that are shown now, in the order of the page.</summary>
    public FunctionType[] functionTypes { get; private set; } = [];

    public ProfileFunctionContentView contentView => _contentView ??= Object.Get<ProfileFunctionContentView>()!;

    public bool isMyProfile => playerNo == PlayerController.inst.playerNo;
    public bool isFriend => !isMyProfile && GameSystem.inst.friendDatas.IsFriend(playerNo);
    public bool isBlackList => !isFriend && GameSystem.inst.blackListDatas.Contains(playerNo);

    static ProfileFunctionCell? SelectedCell => EventSystem.Current?.Selected?.GetAbove<ProfileFunctionCell>();

    FrameWindowNavigation Navigation => frameWindowController.frameWindowNavigation;

    public static ProfileFunctionContentViewController Create() =>
        UIUtil.CreateUI<ProfileFunctionContentView>("GELM/Profile/ProfileFunctionContentView").Object.GetOrAdd<ProfileFunctionContentViewController>();

    /// <summary>Adds a function.</summary>
    /// <param name="type">Type of the function, which also decides its position.</param>
    /// <param name="desc">Description of the function.</param>
    /// <param name="isShown">Whether the function applies to the player on the page.</param>
    /// <param name="run">Runs the function. Afterwards the page is refreshed.</param>
    /// <param name="button">Text on the button.</param>
    /// <param name="obstacle">The reason why the function cannot be used now, or null. If there is one, the button is grey.</param>
    public static void AddFunction(FunctionType type, TableData desc, Predicate<ProfileFunctionContentViewController> isShown,
        Func<ProfileFunctionContentViewController, IEnumerator> run, TableData button, Func<ProfileFunctionContentViewController, string?>? obstacle = null) =>
        Functions.Add(type, new(desc, isShown, run, button, obstacle));

    /// <summary>Adds a request for data from the server. It runs before the page decides which functions it shows.</summary>
    public static void AddFacts(Func<ProfileFunctionContentViewController, IEnumerator> ask) => Facts.Add(ask);

    // Refreshes the page when a friend request is accepted, or when something changes in the guild or party. If another window covers the
    // page, this happens when that window closes.
    protected override void OnCreate()
    {
        base.OnCreate();
        Follow(GameSystem.inst.friendDatas.onBefriended, friend =>
        {
            if (friend == playerNo)
                Refresh();
        });
        Follow(NetManager.onNotified, key =>
        {
            if (key.Contains("guild") || key.Contains("party"))
                Refresh();
        });
    }

    void Refresh()
    {
        if (playerNo != 0 && running is null or { IsDone: true } && frameWindowController.isInFront)
            UpdateContent(playerNo);
    }

    /// <summary>Loads the functions for a player again. Coroutines of the page that are still running are stopped.</summary>
    public void UpdateContent(int targetPlayerNo)
    {
        StopAllTasks();
        StartTask(CommonUtilBase.WhileConnecting(UpdateContentInternal(targetPlayerNo)));
    }

    IEnumerator UpdateContentInternal(int targetPlayerNo)
    {
        GetCharacterProfileRespons? profile = null;
        yield return CommonApi.GetCharacterProfileStart(reply => profile = reply, targetPlayerNo);
        if (profile is null)
            yield break;
        playerNo = targetPlayerNo;
        profileInfo = profile.info;
        // If the character has been deleted while the profile was open, there are no functions.
        if (profileInfo.character_name is not { Length: > 0 })
        {
            UpdateFunction([]);
            yield break;
        }
        foreach (var ask in Facts)
            yield return ask(this);
        UpdateFunction([.. order.Where(type => Functions.TryGetValue(type, out var function) && function.IsShown(this))]);
    }

    /// <summary>Shows all functions, as a sample for the window preview.</summary>
    internal void ShowAll() => UpdateFunction([.. order.Where(Functions.ContainsKey)]);

    void UpdateFunction(FunctionType[] types)
    {
        var before = SelectedCell;
        SelectedEntry.Keep<ProfileFunctionCell>(Object, cell => cell.desc.Value, () => Show(types));
        // If the function that was just used is no longer available, its neighbour may be the one that blocks the player.
        if (before is not null && SelectedCell is var now && (now is null || now == before))
            CanvasManager.instance.LeadTo(frameWindowController.frameWindow.backButton);
    }

    void Show(FunctionType[] types)
    {
        functionTypes = types;
        contentView.ClearCells();
        contentView.friendlyButton = null;
        foreach (var type in types)
        {
            var function = Functions[type];
            var cell = contentView.AddCell();
            var obstacle = function.Obstacle?.Invoke(this);
            cell.desc.Value = obstacle ?? GetStringTable(function.Desc);
            cell.button.Interactable = obstacle is null;
            cell.buttonText.Value = GetStringTable(function.Button);
            if (obstacle is null && type is InviteFriend or InviteParty or MyRoom or InviteGuild or RemoveBlackList or GuildMergeOn or GuildMergeOff)
                contentView.friendlyButton ??= cell.button;
            cell.button.OnClick.Add(() =>
            {
                StopAllTasks();
                running = StartTask(Run(function));
            });
        }
    }

    IEnumerator Run(Function function)
    {
        yield return function.Run(this);
        UpdateContent(playerNo);
    }

    sealed record Function(TableData Desc, Predicate<ProfileFunctionContentViewController> IsShown,
        Func<ProfileFunctionContentViewController, IEnumerator> Run, TableData Button, Func<ProfileFunctionContentViewController, string?>? Obstacle);
}
