/*
 * Turns labels and numbers into cells for all the other sections. Whole, Share and Rank make a
 * Row, with ToValue and ToRate as formatters, and AddSection writes the rows under a heading. A
 * Row whose Value is null stands for a bonus of zero that is not to be shown.
 */
using static StringTable;
using static StringTable.TableData;

// Sections and rows of the table. Rows without a value or a name are left out, and so are sections without rows.
public partial class CorrectionEffectCellListContentViewController
{
    /// <summary>
    /// The three parts are for positive, negative and zero values. The percent sign multiplies by
    /// 100, so 0.125 becomes 12.50%.
    /// </summary>
    const string DecimalFormat = "#0.00;-#0.00;0.00", IntegerFormat = "#,0;-#,0;0", PercentFormat = "#0.00%;-#0.00%;0.00%";

    bool? _forceShowParam;

    /// <summary>
    /// Read once for each controller and then kept, so a later change of the constant has no effect
    /// on an existing page.
    /// </summary>
    bool forceShowParam => _forceShowParam ??= Constants.enableShowAllCorrectEffect;

    // An empty icon name leaves the space of an icon free; null does not.
    sealed record Row(string Label, string Icon, string[]? Value);

    /// <summary>
    /// hasLimits only controls the heading of the limit column. Whether a row shows a limit depends
    /// on its own threshold.
    /// </summary>
    void AddSection(TableData heading, bool hasLimits, IEnumerable<Row> rows, bool isAlwaysShown = false)
    {
        var title = GetStringTable(heading);
        if (title.Length == 0)
            return;
        var group = contentView.parameterListView.GetGroup();
        var block = group.GetBlock();
        // The first page takes names, the second values. Their heading cells are taken before any
        // row is written.
        ParameterListCellPage[] pages = [block.GetPage(), block.GetPage()];
        var name = pages[0].GetCell();
        var value = pages[1].GetCell();
        name.SetLabelText(title, null);
        name.labelText.IsBold = true;
        value.SetValueText(GetStringTable(CorrectionEffectUI166), hasLimits ? GetStringTable(CorrectionEffectUI167) : "");
        name.backgroundImage.Color = contentView.headingColor;
        value.backgroundImage.Color = contentView.headingColor;
        // Count is needed here, because Any would stop after the first row that is shown and leave
        // the rest unwritten. It must also stand before isAlwaysShown, or the rows would be
        // skipped when that is true.
        group.Object.Active = rows.Count(row => ParameterListView.SetValueWithLabel(pages, [[row.Label, row.Icon], row.Value])) > 0 || isAlwaysShown;
    }

    Row Whole(TableData label, string icon, long value, long limit = 0) => new(GetStringTable(label), icon, ToValue(true, value, limit));
    Row Share(TableData label, string icon, float value, float limit = 0) => Share(GetStringTable(label), icon, value, limit);
    Row Share(string label, string icon, float value, float limit = 0) => new(label, icon, ToRate(true, value, limit));
    /// <summary>
    /// A rank of 0 is a result worth showing, so zeros are not skipped here.
    /// </summary>
    Row Rank(TableData label, float value) => new(GetStringTable(label), "", ToValue(false, value, 0));

    string[]? ToValue(bool zeroSkip, long current, long threshold) =>
        zeroSkip && current == 0 && !forceShowParam ? null : [current.ToString(IntegerFormat), threshold == 0 ? "" : threshold.ToString(IntegerFormat)];

    string[]? ToValue(bool zeroSkip, float current, float threshold) => ToText(zeroSkip, current, threshold, DecimalFormat);
    string[]? ToRate(bool zeroSkip, float current, float threshold) => ToText(zeroSkip, current, threshold, PercentFormat);

    /// <summary>
    /// The test for zero uses the exact value, so a tiny bonus such as 0.00001 is kept and shown as
    /// 0.00%.
    /// </summary>
    string[]? ToText(bool zeroSkip, float current, float threshold, string format) =>
        zeroSkip && current == 0 && !forceShowParam ? null : [current.ToString(format), threshold == 0 ? "" : threshold.ToString(format)];

    /// <summary>Converts a percentage from the table of constants to a positive fraction.</summary>
    static float ToConstRate(float percent) => Math.Abs(percent) / 100;
}
