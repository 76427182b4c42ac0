/*
 * Shows one day of the daily gift calendar and plays the stamp on it. LoginBonusCell holds the
 * bound parts, LoginBonusCellController puts the stamp at rest and can replay it, and
 * TotalLoginBonusCellController fills the cell from a day's gift. Set decides whether the stamp is
 * visible, so for a day that is to be stamped it has to run before StartStampTween.
 */
using static StringTable;
using static StringTable.TableData;

/// <summary>A day in the calendar of daily gifts.</summary>
public sealed class LoginBonusCell : Component
{
    public const string Path = "GELM/LoginBonus/LoginBonusCell";

    [field: Bound] public Button button { get; } = null!;
    [field: Bound] public Text titleText { get; } = null!;
    [field: Bound] public ItemIcon itemIcon { get; } = null!;
    [field: Bound] public Image stampImage { get; } = null!;
    [field: Bound] public Text countText { get; } = null!;

    /// <summary>Animations of the stamp that comes down on a day. The dialog with the gift follows when the first animation ends.</summary>
    [field: Bound] public Tween[] stampTweens { get; } = [];
}

public class LoginBonusCellController : Component
{
    protected LoginBonusCell cell { get; private set; } = null!;

    protected override void OnCreate()
    {
        cell = Get<LoginBonusCell>()!;
        foreach (var tween in cell.stampTweens)
        {
            // Sampled at 1 while disabled, the stamp rests in its end state, so days stamped
            // earlier show it without motion.
            tween.Enabled = false;
            tween.Sample(1);
        }
    }

    public void StartStampTween(Action callBack)
    {
        var first = cell.stampTweens[0];
        // Handlers of an earlier run are dropped, or that run's callBack would be called again.
        // The first tween alone reports the end, so stampTweens must hold at least one.
        first.OnFinished.Clear();
        first.OnFinished.Add(() =>
        {
            UISoundManager.PlaySound(UISoundManager.SoundType.LoginBonus);
            callBack();
        });
        foreach (var tween in cell.stampTweens)
        {
            tween.Reset();
            tween.Enabled = true;
        }
    }
}

public sealed class TotalLoginBonusCellController : LoginBonusCellController
{
    const float AheadAlpha = 0.5f;

    public void Set(int day, bool isClear, bool is2ndCycle, LoginBonussElement? loginBonusElement)
    {
        var gift = LoginBonusUtil.ExtractionLoginBonusData(loginBonusElement, is2ndCycle);
        cell.titleText.Value = GetStringTable(LoginBonusUI29, day);
        ShowIcon(gift);
        cell.countText.Value = GetStringTable(ACShopMainUI6, gift.count);
        cell.countText.Object.Active = gift.count > 1;
        this.GroupState.Alpha = isClear ? 1 : AheadAlpha;
        cell.stampImage.Object.Active = isClear;
        // Rows of the calendar are refilled with other days, so the handler of the previous day
        // has to go before this day's is added.
        cell.button.OnClick.Clear();
        cell.button.OnClick.Add(() => LoginBonusUtil.CreateLoginBonusDialog(null, "", GetStringTable(LoginBonusUI20, day), gift));
    }

    void ShowIcon(LoginBonusUtil.LoginBonusExtractionData gift)
    {
        cell.itemIcon.NormalState();
        switch (gift.kind)
        {
            case LoginBonusUtil.LoginBonusExtractionKind.Item: cell.itemIcon.SetItemInfo(gift.itemElement!); break;
            case LoginBonusUtil.LoginBonusExtractionKind.MagicStone: cell.itemIcon.SetMagicStone(); break;
            case LoginBonusUtil.LoginBonusExtractionKind.GachaTicket: cell.itemIcon.SetGachaTicket(); break;
            default: cell.itemIcon.NonItemState(); break;
        }
    }
}
