/// <summary>A category of furniture on offer. It requires a housing level and may be offered only for a limited time.</summary>
public abstract class HousingCategoryElement
{
    public int id, need_housing_level;
    public string name = "";

    /// <summary>First and last day of the offer; null for no limit. The offer ends at the beginning of the last day.</summary>
    public DateTime? start_date, end_date;

    public bool IsOpen(int housing_level, DateTime now) => need_housing_level <= housing_level && !(now < start_date) && !(now > end_date);

    protected void Period(RecordCodec c)
    {
        start_date = DataAbstract.ParseDay(c.Str8(nameof(start_date)), DataAbstract.UnlimitStartDate);
        end_date = DataAbstract.ParseDay(c.Str8(nameof(end_date)), DataAbstract.UnlimitEndDate);
    }
}
