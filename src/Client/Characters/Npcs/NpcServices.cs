using System.Collections;
using System.Runtime.CompilerServices;
using GachaDirection;
using static StringTable.TableData;

/// <summary>What people of the field do for the player, by their kind. Every feature adds what it opens.</summary>
public static class NpcServices
{
    /// <summary>What happens when somebody has done his work.</summary>
    public enum Ending
    {
        /// <summary>The code that opened it is told that it is over.</summary>
        Report,
        /// <summary>The same; and quests may have come on by it.</summary>
        QuestsAndReport,
        /// <summary>The player simply goes on.</summary>
        Release,
    }

    /// <param name="Work">Runs until all is over, and cleans up when it is stopped. The character may be missing: the menu of the field opens services from afar.</param>
    /// <param name="IsRestricted">Closed where nobody may change its character.</param>
    public readonly record struct Service(Func<NPCElement, FieldPlayerController?, IEnumerator> Work, Ending Ending, bool IsRestricted);

    static readonly Dictionary<NPCType, Service> services = [];

    public static void Add(NPCType kind, Func<NPCElement, FieldPlayerController?, IEnumerator> work, Ending ending = Ending.Report, bool isRestricted = false) =>
        services.Add(kind, new(work, ending, isRestricted));

    /// <summary>Adds somebody who opens a window and waits until it is closed.</summary>
    public static void AddWindow(NPCType kind, Func<NPCElement, SceneObject> open, Ending ending = Ending.Report, bool isRestricted = false) =>
        Add(kind, (npc, _) => Show(open, npc), ending, isRestricted);

    /// <summary>None for those who offer nothing.</summary>
    internal static Service? Find(NPCType kind) => services.TryGetValue(kind, out var service) ? service : null;

    /// <summary>Whether a kind only talks, or stands for something that is used in another way.</summary>
    internal static bool IsIdle(NPCType kind) => kind is NPCType.None or NPCType.Tutorial or NPCType.TimeAttack or NPCType.Rewardbox or NPCType.ChalleDunRewardbox
        or NPCType.WvWConsoleObject or NPCType.WvW or NPCType.WvWDestroyObject or NPCType.Reset or (>= NPCType.ExPvEntry and <= NPCType.ExPvReturn)
        or NPCType.GuildGuardianManagement or NPCType.Reincarnation or NPCType.WvWRankGet or NPCType.ModelRoom or NPCType.WvWBuildWeaponConsole
        or NPCType.InstallationWeapon or NPCType.Campaign or NPCType.UnitCampaign or NPCType.PresetPvP;

    /// <summary>Opens a window and waits until it is closed.</summary>
    public static IEnumerator Show(Func<NPCElement, SceneObject> open, NPCElement npc)
    {
        var window = open(npc);
        GameSystem.inst.nowWindowManager = window;
        try
        {
            yield return Until.Gone(window);
        }
        finally
        {
            window.Destroy();
        }
    }

    // People who show a film. It covers everything and ends early when the player touches it.

    static IEnumerator ShowFilm(NPCElement npc)
    {
        // The path, the seconds for which the server is to wait, and the number that the person names.
        if (GlobalResources.instance.constData.collaboMovies.Find(row => row.GetValue<int>(index: 2) == npc.shopNo) is not { } film)
            yield break;
        var player = MoviePlayerBase.Create();
        var night = new SceneObject("Night", CanvasManager.instance.GetLayer(CanvasManager.Layer.UIEffect), isUi: true);
        try
        {
            CommonApi.SetServerSessionTimeOut(film.GetValue<int>(index: 1));
            Cover(night, player.Stop);
            var isThere = false;
            yield return player.Load(answer => isThere = answer, film.value[0] ?? "");
            if (!isThere)
                Log.Warning("people", $"{npc.name} cannot show the film '{film.value[0]}': it is missing.");
            else
            {
                player.Play();
                yield return new Until(() => !player.isPlaying);
            }
        }
        finally
        {
            player.Object.Destroy();
            night.Destroy();
            CommonApi.SetServerSessionTimeOut(0);
        }
    }

    static void Cover(SceneObject night, Action onTouch)
    {
        night.Rect!.Fill();
        night.Add<IgnoreSafeArea>();
        night.Add<Image>().Color = Color.Black;
        night.Add<Button>().OnClick.Add(onTouch);
    }

    // People who lead to a page, to a film or to an account.

    [ModuleInitializer]
    internal static void Register()
    {
        Add(NPCType.LaunchBrowser, (npc, _) => OpenBrowser(AddressOf(npc)), Ending.Release);
        Add(NPCType.WebView, (npc, _) => OpenPage(AddressOf(npc)), Ending.Release);
        Add(NPCType.Advertising, (npc, _) => ShowFilm(npc), Ending.Release);
        Add(NPCType.ZovAccountNpc, (_, _) => LinkAccount(), Ending.Release);
    }

    static string AddressOf(NPCElement npc) => GlobalResources.instance.npcUrlData.Find(npc.shopNo) ?? "";

    static IEnumerator OpenBrowser(string address)
    {
        if (address.Length > 0)
            Device.Main.OpenAddress(address);
        yield break;
    }

    static IEnumerator OpenPage(string address)
    {
        if (address.Length > 0)
            yield return CommonUtil.LoginWebShop(address);
    }

    static IEnumerator LinkAccount()
    {
        yield return OkDialog.Tell(Common_Confirm_Title, Common_NeedDravonoAccountError);
        var isChanged = false;
        yield return InheritingManager.ExecuteSms(result => isChanged = result);
        if (!isChanged)
            yield break;
        PaidShopUtil.DeleteCache();
        yield return Morvik.DialogUtil.ApplicationCloseDialog();
    }
}
