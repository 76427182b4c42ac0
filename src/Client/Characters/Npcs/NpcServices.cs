using System.Collections;
using System.Runtime.CompilerServices;
using GachaDirection;
using static StringTable.TableData;

/// <summary>Services that NPCs offer, by type of NPC. Each feature registers its own.</summary>
public static class NpcServices
{
    /// <summary>Actions after a service has ended.</summary>
    public enum Ending
    {
        /// <summary>Calls back to the code that opened the service.</summary>
        Report,
        /// <summary>
        /// Calls back to the code that opened the service and updates the quests, because the service may have advanced them.
        /// </summary>
        QuestsAndReport,
        /// <summary>Lets the player move again, without a callback.</summary>
        Release,
    }

    /// <param name="Work">Runs until the service is over, and cleans up if it is stopped. The character is null if the service was opened
    /// from the map's menu instead of by talking to the NPC.</param>
    /// <param name="IsRestricted">Whether the service is unavailable on maps where characters must not be changed.</param>
    public readonly record struct Service(Func<NPCElement, FieldPlayerController?, IEnumerator> Work, Ending Ending, bool IsRestricted);

    static readonly Dictionary<NPCType, Service> services = [];

    public static void Add(NPCType kind, Func<NPCElement, FieldPlayerController?, IEnumerator> work, Ending ending = Ending.Report, bool isRestricted = false) =>
        services.Add(kind, new(work, ending, isRestricted));

    /// <summary>Adds a service that opens a window and waits until it is closed.</summary>
    public static void AddWindow(NPCType kind, Func<NPCElement, SceneObject> open, Ending ending = Ending.Report, bool isRestricted = false) =>
        Add(kind, (npc, _) => Show(open, npc), ending, isRestricted);

    /// <summary>The service of a type of NPC; null if this type offers none.</summary>
    internal static Service? Find(NPCType kind) => services.TryGetValue(kind, out var service) ? service : null;

    /// <summary>Whether a type of NPC has no service, because it only talks or is used in another way.</summary>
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

    // NPCs that show a film. It covers the whole screen and ends early when the player taps it.

    static IEnumerator ShowFilm(NPCElement npc)
    {
        // Each row contains the film's path, the seconds for which the server must wait, and the ID by which the NPC refers to the film.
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

    // NPCs that open a web page, show a film or link an account.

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
