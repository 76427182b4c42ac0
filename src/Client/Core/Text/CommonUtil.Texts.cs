using System.Globalization;

namespace Morvik;

public static partial class CommonUtil
{
    static readonly StringTable.TableData[] WeekNames =
    [
        StringTable.TableData.WeekName_Sunday, StringTable.TableData.WeekName_Monday, StringTable.TableData.WeekName_Tuesday,
        StringTable.TableData.WeekName_Wednesday, StringTable.TableData.WeekName_Thursday, StringTable.TableData.WeekName_Friday,
        StringTable.TableData.WeekName_Saturday,
    ];

    /// <summary>Formats a time as minutes and seconds. Days are left out; hours are either added to the minutes or left out too.</summary>
    public static string TimeMinutesToText(float in_time, bool includeHour)
    {
        var time = TimeSpan.FromSeconds(in_time);
        return $"{time.Minutes + (includeHour ? time.Hours * 60 : 0):00}:{time.Seconds:00}";
    }

    /// <summary>
    /// Number of digits of the longest of these numbers, optionally with thousands separators. It determines the width of a column.
    /// </summary>
    public static int MaxNumberDigitCount(bool withConnma, params long[] numbers)
    {
        var digits = numbers.Select(number => number.ToString(CultureInfo.InvariantCulture).TrimStart('-').Length).DefaultIfEmpty().Max();
        return withConnma ? digits + (digits - 1) / 3 : digits;
    }

    public static int MaxNumberDigitCount(params long[] numbers) => MaxNumberDigitCount(withConnma: false, numbers);

    public static int MaxStringLength(params string?[] texts) => texts.Select(text => text?.Length ?? 0).DefaultIfEmpty().Max();

    /// <summary>Name of a weekday; 1 is Sunday.</summary>
    public static string GetWeekName(int weekNo) =>
        weekNo >= 1 && weekNo <= WeekNames.Length ? StringTable.GetStringTable(WeekNames[weekNo - 1]) : "";

    /// <summary>Name of a weekday from an enumeration in which 0 is Sunday.</summary>
    public static string GetWeekName(Enum week) => GetWeekName(Convert.ToInt32(week) + 1);
}
