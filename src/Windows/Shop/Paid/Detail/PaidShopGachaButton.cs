/*
 * Shows one way to pay for a prize draw and keeps the payment type and set, which the detail
 * window reads when the button is clicked. SetGachaSet has to be followed by SetAvailable or
 * SetTaken, because it leaves the button's enabled state as it was.
 */
using SystemExtension.GameNumber;
using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>Button for a number of prize draws, with their price.</summary>
public sealed class PaidShopGachaButton : ButtonControlBase<PaidShopGachaButton>
{
    [Bound] Text spinText = null!;
    [Bound] SceneObject priceRoot = null!;
    [Bound] Text priceText = null!;
    [Bound] Image gemImage = null!;
    [Bound] Image ticketImage = null!;

    public SpinType spinType { get; private set; }
    public GachaSet? gachaSet { get; private set; }

    public void SetGachaSet(SpinType type, GachaSet set)
    {
        spinType = type;
        gachaSet = set;
        spinText.Value = type == SpinType.Free ? GetStringTable(GachaSelectWindowUI11) : GetStringTable(PaidShopUI16, set.stack);
        // Free draws and draws paid with game items show no price here.
        priceRoot.Active = type is SpinType.Gem or SpinType.Ticket;
        // A set can have two prices, and the one in tickets is separate.
        priceText.Value = (type == SpinType.Ticket ? set.price_gacha_point : set.price).DigitText();
        gemImage.Object.Active = type == SpinType.Gem;
        gemImage.Sprite = PaidShopManager.GetGemImage(set.coin_expense_type);
        ticketImage.Object.Active = type == SpinType.Ticket;
    }

    public void SetAvailable(bool isAvailable) => button.Interactable = isAvailable;

    /// <summary>Disables the button of a free prize draw that the player has already used today.</summary>
    public void SetTaken()
    {
        SetAvailable(false);
        // Replaces the text written by SetGachaSet, so it must run after it.
        spinText.Value = FreeAgainTomorrow;
    }
}
