using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM;

/// <summary>Cell for a hairstyle or a face, with a picture of the character in it.</summary>
public sealed class SalonStyleCell : TextToggleBar
{
    [Bound] Text _priceText = null!;

    [field: Bound] public RawImage picture { get; } = null!;
    public Text priceText => _priceText;
}

/// <summary>Cell for a colour of hair or skin.</summary>
public sealed class SalonColorCell : ColorCellView
{
    [Bound] Text _priceText = null!;

    public Text priceText => _priceText;
}

static class SalonChoices
{
    /// <summary>Sets up a reused cell as one of several options, of which one can be chosen.</summary>
    public static void Offer(this Toggle toggle, ToggleGroup group, bool isChosen, Action choose)
    {
        toggle.OnValueChanged.Clear();
        toggle.Group = null;
        toggle.SetSilently(isChosen);
        toggle.Group = group;
        toggle.OnValueChanged.Add(isOn =>
        {
            if (isOn)
                choose();
        });
    }

    /// <summary>Shows the price of an option, or that the character already has it.</summary>
    public static void ShowPrice(this Text text, IHairSatonTypeElement option, bool isOwn) =>
        text.Value = isOwn ? StringTable.GetStringTable(HairSalonMenuUI6) : option.Price.MoneyText().MoneyPrefixed();
}
