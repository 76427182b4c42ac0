using SystemExtension.GameNumber;
using static StringTable.TableData;

namespace GELM;

/// <summary>A hair style or a face, with a picture of how it would look.</summary>
public sealed class SalonStyleCell : TextToggleBar
{
    [Bound] Text _priceText = null!;

    [field: Bound] public RawImage picture { get; } = null!;
    public Text priceText => _priceText;
}

/// <summary>A colour of hair or skin.</summary>
public sealed class SalonColorCell : ColorCellView
{
    [Bound] Text _priceText = null!;

    public Text priceText => _priceText;
}

static class SalonChoices
{
    /// <summary>Makes a cell, which may have shown something else before, one of several choices.</summary>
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

    /// <summary>What an option costs, or that the character has it.</summary>
    public static void ShowPrice(this Text text, IHairSatonTypeElement option, bool isOwn) =>
        text.Value = isOwn ? StringTable.GetStringTable(HairSalonMenuUI6) : option.Price.MoneyText().MoneyPrefixed();
}
