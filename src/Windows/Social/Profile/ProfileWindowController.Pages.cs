using System.Runtime.CompilerServices;
using static GELM.ProfileWindowController.CategoryType;
using static StringTable.TableData;

namespace GELM;

// Its pages. Features add theirs.
public sealed partial class ProfileWindowController
{
    public enum CategoryType
    {
        Profile,
        Record,
        AvatarPreview,
        Functuins,
        AvatarContestEntry,
        Status,
        CorrectionEffect,
        SoloRankingTrophy,
    }

    static readonly CategoryType[] UsualCategories = [Status, Profile, CorrectionEffect, SoloRankingTrophy, Record, AvatarPreview, Functuins, AvatarContestEntry];

    static readonly Dictionary<CategoryType, Page> pages = [];

    /// <summary>Adds a page.</summary>
    /// <param name="type">Which one it is, and by that its place.</param>
    /// <param name="label">What its tab is called.</param>
    /// <param name="icon">What stands beside that.</param>
    /// <param name="create">Makes the page each time its tab is chosen.</param>
    /// <param name="start">Lets it fill itself.</param>
    /// <param name="isShown">Whether this player has it.</param>
    /// <param name="help">What explains it.</param>
    public static void AddPage<T>(CategoryType type, StringTable.TableData label, string icon, Func<T> create, Action<T, ProfileWindowController> start,
        Predicate<ProfileWindowController> isShown, UiWindowNameEnum help = UiWindowNameEnum.Unknown) where T : FrameContentViewControllerAbstract =>
        pages.Add(type, new(label, icon, create, (page, window) => start((T)page, window), isShown, help));

    [ModuleInitializer]
    internal static void Register()
    {
        // Lists of members lead to the own profile also where the menu keeps the status closed.
        AddPage(Status, StatusMainUI1, "act-attack", StatusContentViewController.Create, (page, _) => page.UpddateContent(),
            window => window.isMyProfile && MainMenuExec.GetEnable(MainMenuExec.UIManagerKind.STATUS), UiWindowNameEnum.StatusMainWindow);
        AddPage(Profile, ProfileUI1, "menu-profile", ProfileContentViewController.Create,
            (page, window) => page.UpdateContent(window.playerNo, window.ShowGuildInfo), _ => true, UiWindowNameEnum.ProfileWindow);
        AddPage(AvatarPreview, ProfileUI36, "menu-avatar", ProfileAvatarContentViewController.Create,
            (page, window) => page.UpdateContent(window.playerNo), window => !window.isMyProfile);
        AddPage(Functuins, ProfileUI20, "menu-friends", ProfileFunctionContentViewController.Create, (page, window) => page.UpdateContent(window.playerNo),
            window => !window.isMyProfile || window.characterProfileRespons!.info.guild_name is { Length: > 0 });

        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.STATUS, () => Create(PlayerController.inst.playerNo, Status).Object);
        MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.PROFILE, () => Create(PlayerController.inst.playerNo).Object);
        PlayerProfile.open = (playerNo, line) =>
        {
            if (GameSystem.inst.nowWindowManager.Exists())
                return;
            var window = Create(playerNo);
            window.spokenLine = line;
            GameSystem.inst.nowWindowManager = window.Object;
        };
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        pages[(CategoryType)info.id].Create().Object.Get<FrameContentViewAbstract>();

    public override void OnStartContent(CategoryInfo info) => pages[(CategoryType)info.id].Start(info.contentViewController!, this);

    sealed record Page(StringTable.TableData Label, string Icon, Func<FrameContentViewControllerAbstract> Create,
        Action<FrameContentViewControllerAbstract, ProfileWindowController> Start, Predicate<ProfileWindowController> IsShown, UiWindowNameEnum Help);
}
