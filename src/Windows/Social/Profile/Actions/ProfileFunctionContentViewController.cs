using System.Collections;
using static GetCharacterProfileRespons;
using static StringTable;

namespace GELM;

/// <summary>
/// Lists what can be done with a player. Features add what they can do, each in a part of this class in its own folder:
/// <see cref="AddFunction"/> says when it is offered and what happens, <see cref="AddFacts"/> asks what has to be known for that.
/// </summary>
public sealed partial class ProfileFunctionContentViewController : FrameContentViewControllerAbstract
{
    static readonly Dictionary<FunctionType, Function> Functions = [];
    static readonly List<Func<ProfileFunctionContentViewController, IEnumerator>> Facts = [];

    ProfileFunctionContentView? _contentView;
    TaskHandle? running;

    public int playerNo { get; private set; }
    public CharacterProfileInfo profileInfo { get; private set; }

    /// <summary>What is offered now, from top to bottom.</summary>
    public FunctionType[] functionTypes { get; private set; } = [];

    public ProfileFunctionContentView contentView => _contentView ??= Object.Get<ProfileFunctionContentView>()!;

    public bool isMyProfile => playerNo == PlayerController.inst.playerNo;
    public bool isFriend => !isMyProfile && GameSystem.inst.friendDatas.IsFriend(playerNo);
    public bool isBlackList => !isFriend && GameSystem.inst.blackListDatas.Contains(playerNo);

    FrameWindowNavigation Navigation => frameWindowController.frameWindowNavigation;

    public static ProfileFunctionContentViewController Create() =>
        UIUtil.CreateUI<ProfileFunctionContentView>("GELM/Profile/ProfileFunctionContentView").Object.GetOrAdd<ProfileFunctionContentViewController>();

    /// <summary>Offers something.</summary>
    /// <param name="type">What it is, and by that its place.</param>
    /// <param name="desc">What it does.</param>
    /// <param name="isShown">Whether it can be done with the player who is shown.</param>
    /// <param name="run">Does it. Afterwards the page is read anew.</param>
    /// <param name="button">What the button says.</param>
    /// <param name="obstacle">Why it cannot be done now, if so. Then the button is grey.</param>
    public static void AddFunction(FunctionType type, TableData desc, Predicate<ProfileFunctionContentViewController> isShown,
        Func<ProfileFunctionContentViewController, IEnumerator> run, TableData button, Func<ProfileFunctionContentViewController, string?>? obstacle = null) =>
        Functions.Add(type, new(desc, isShown, run, button, obstacle));

    /// <summary>Asks the server for something that decides what is offered.</summary>
    public static void AddFacts(Func<ProfileFunctionContentViewController, IEnumerator> ask) => Facts.Add(ask);

    // Who was asked may agree while the page is open, and ranks may change. Below another window, and after what the player does here, it is
    // read anew in any case.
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

    /// <summary>Reads anew what can be done. Whatever the page still does ends.</summary>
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
        // Nothing can be done with somebody who was deleted while his profile is open.
        if (profileInfo.character_name is not { Length: > 0 })
        {
            UpdateFunction([]);
            yield break;
        }
        foreach (var ask in Facts)
            yield return ask(this);
        UpdateFunction([.. order.Where(type => Functions.TryGetValue(type, out var function) && function.IsShown(this))]);
    }

    /// <summary>Shows everything that could be offered to somebody, as a sample.</summary>
    internal void ShowAll() => UpdateFunction([.. order.Where(Functions.ContainsKey)]);

    void UpdateFunction(FunctionType[] types)
    {
        functionTypes = types;
        contentView.ClearCells();
        foreach (var type in types)
        {
            var function = Functions[type];
            var cell = contentView.AddCell();
            var obstacle = function.Obstacle?.Invoke(this);
            cell.desc.Value = obstacle ?? GetStringTable(function.Desc);
            cell.button.Interactable = obstacle is null;
            cell.buttonText.Value = GetStringTable(function.Button);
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
