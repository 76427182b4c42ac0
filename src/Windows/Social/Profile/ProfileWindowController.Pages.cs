using System.Runtime.CompilerServices;
using static GELM.ProfileWindowController.CategoryType;
using static StringTable.TableData;

namespace GELM;

// Registry of the pages on a profile. Features add their own.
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
    /// <param name="type">Category of the page, which also decides its position.</param>
    /// <param name="label">Text on the tab.</param>
    /// <param name="icon">Icon on the tab.</param>
    /// <param name="create">Creates the page each time the tab is chosen.</param>
    /// <param name="start">Fills the page.</param>
    /// <param name="isShown">Whether the page applies to the player.</param>
    /// <param name="help">Window whose help page explains the tab.</param>
    public static void AddPage<T>(CategoryType type, StringTable.TableData label, string icon, Func<T> create, Action<T, ProfileWindowController> start,
        Predicate<ProfileWindowController> isShown, UiWindowNameEnum help = UiWindowNameEnum.Unknown) where T : FrameContentViewControllerAbstract =>
        pages.Add(type, new(label, icon, create, (page, window) => start((T)page, window), isShown, help));

    [ModuleInitializer]
    internal static void Register()
    {
        // The status page is hidden as long as the main menu does not offer it. Otherwise players could already open it from a list of
        // members.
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
