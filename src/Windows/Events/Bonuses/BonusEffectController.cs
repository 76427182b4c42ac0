/*
 * Opens from the main menu, fetches the account's buffs and the party's bonuses, and shows them on
 * a single page. StartWindow stores both replies in fields before it adds and selects the
 * category. CreateContent attaches the controller to the page, and OnStartContent hands the stored
 * replies to it.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable;
using static StringTable.TableData;

namespace GELM;

/// <summary>The window of all bonuses that help the player for a limited time, with the time left.</summary>
public sealed class BonusEffectController : FrameWindowController
{
    const int FirstLevel = 2;

    /// <summary>
    /// Both stay null until their reply arrives, and SetDataTask accepts null for either.
    /// </summary>
    BuffExListResponsePacket? buffExListPacket;
    PartyGetBonusInfoResponse? partyGetBonusInfoPacket;

    public override string frameTitle => GetStringTable(PartyInfoUI20);

    [ModuleInitializer]
    internal static void Register() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.STATUS_EFFECT, () =>
    {
        var window = Create();
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        return window.Object;
    }, FirstLevel);

    /// <summary>Creates the window. The caller pushes it on a navigation stack.</summary>
    public static BonusEffectController Create() => Create<BonusEffectController>(navi: null);

    protected override IEnumerator StartWindow()
    {
        // The requests run one after the other and must come before the category is selected,
        // because the page is filled from the fields.
        yield return CommonUtilBase.WhileConnecting(CommonApi.BuffExListStart(reply => buffExListPacket = reply));
        yield return CommonUtilBase.WhileConnecting(CommonApi.PartyGetBonusInfoStart(reply => partyGetBonusInfoPacket = reply));
        AddCategory(0, "", BonusEffectContentView.Path, UiWindowNameEnum.MyPageStatusEffectWindow);
        SelectCategoryById(0);
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        var page = base.CreateContent(info);
        // OnStartContent relies on this component being on the page.
        page?.Object.Add<BonusEffectContentViewController>();
        return page;
    }

    public override void OnStartContent(CategoryInfo info)
    {
        var page = info.contentView!.Get<BonusEffectContentViewController>()!;
        page.StartTask(page.SetDataTask(buffExListPacket, partyGetBonusInfoPacket));
    }
}
