/// <summary>The page with the prizes of a draw, one row for each.</summary>
public sealed class BoxGameGachaResultContentView : FrameContentViewAbstract
{
    public const string path = "GELM/BoxGameGacha/BoxGameGachaResultContentView";

    [Bound] ScrollView scrollRect = null!;
    [Bound] Text buttonText = null!;

    [field: Bound] public Text messageText { get; } = null!;
    [field: Bound] public Button button { get; } = null!;

    public override Selectable firstControl => button;

    /// <summary>
    /// Appends a row below the existing ones and returns its button, so that the caller can attach
    /// what a click does. Rows are not cleared here, so calling this twice for a prize lists it
    /// twice.
    /// </summary>
    public Button AddRow(ItemElement item, string count, bool isBest)
    {
        var row = UIUtil.CreateUI<BoxGameGachaResultItemBar>("GELM/BoxGameGacha/BoxGameGachaResultItemBar", scrollRect.Content!.Object);
        row.Show(item, count, isBest);
        return row.button;
    }

    protected override void OnCreate() => buttonText.Value = StringTable.GetStringTable(StringTable.TableData.OkUI1);
}

/// <summary>
/// A row of the result page, filled once by AddRow right after its creation.
/// </summary>
public sealed class BoxGameGachaResultItemBar : Component
{
    [Bound] Image highlightImage = null!;
    [Bound] ItemIcon itemIcon = null!;
    [Bound] Text itemNameText = null!, itemCountText = null!;

    [field: Bound] public Button button { get; } = null!;

    public void Show(ItemElement item, string count, bool isBest)
    {
        itemIcon.SetItemInfo(item);
        itemNameText.Value = item.jpName;
        itemCountText.Value = count;
        // Set in both cases, so the row does not depend on whether the template starts with the
        // highlight visible.
        highlightImage.Object.Active = isBest;
    }
}
