using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

/// <summary>The window with the calendar of daily gifts.</summary>
public sealed class LoginBonusController : FrameWindowController
{
    const int NewcomersLevel = 2;

    LoginBonusGetResponsePacket? packet;
    bool isStaging;

    /// <summary>For each page, whether the stamp on today's gift still has to be animated.</summary>
    bool[] isStagingStartPending = [];

    public enum Category { Total }

    public override string frameTitle => GetStringTable(LoginBonusUI30);

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.BORNUS, () =>
    {
        var window = Create(null, isStaging: false);
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        return window.Object;
    }, NewcomersLevel);

    /// <summary>Creates the window. The caller pushes it on a navigation stack.</summary>
    /// <param name="packet">Daily gifts as received at login; if null, the window asks the server.</param>
    /// <param name="isStaging">Whether to animate the stamp on a new gift.</param>
    public static LoginBonusController Create(LoginBonusGetResponsePacket? packet, bool isStaging)
    {
        var window = Create<LoginBonusController>(navi: null);
        window.packet = packet;
        window.isStaging = isStaging;
        return window;
    }

    protected override IEnumerator StartWindow()
    {
        if (packet is null)
        {
            yield return CommonUtilBase.WhileConnecting(CommonApi.LoginBonusGetStart(reply => packet = reply, 0));
            // Players who are still online when a new day begins receive its gift with this request, so the stamp on the gift is animated.
            isStaging = true;
        }
        if (packet is null)
        {
            yield return OkDialog.Create(null, "", GELM.Quest.META.GetErrorText(ServerApiResult.GAMEAPIRESULT_FAIL));
            Close();
            yield break;
        }
        AddCategory(Category.Total, GetStringTable(LoginBonusUI15), TotalLoginBonusContentView.Path, UiWindowNameEnum.LoginBonus);
        if (isStaging)
            isStagingStartPending = [packet.totalLoginBonusInfo.isGetBonus];
        SelectCategoryById(Category.Total);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        page?.Object.Add<TotalLoginBonusContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = info.contentView!.Get<TotalLoginBonusContentViewController>()!;
        var isStamped = isStagingStartPending.ElementAtOrDefault((int)Category.Total);
        if (isStamped)
            isStagingStartPending[(int)Category.Total] = false;
        page.StartTask(page.SetDataTask(packet!, isStamped));
    }
}
