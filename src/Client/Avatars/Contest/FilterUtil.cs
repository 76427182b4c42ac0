/*
 * Translates between the filter choices and their titles in the string table.
 */
using static StringTable.TableData;

namespace Morvik;

public static class FilterUtil
{
    /// <summary>Filters a list of players by the sex of their characters.</summary>
    public static class Gender
    {
        /// <summary>
        /// Indexed by the value of FilterType, so both must keep the same order.
        /// </summary>
        static readonly StringTable.TableData[] names = [FilterName_All, FilterName_Gender1, FilterName_Gender2];

        public enum FilterType
        {
            All,
            Male,
            Female,
        }

        public static IReadOnlyList<FilterType> allFilterTypes { get; } = Enum.GetValues<FilterType>();

        /// <summary>
        /// An undefined value falls back to index 0, the title of All.
        /// </summary>
        public static string FilterTitle(FilterType type) => StringTable.GetStringTable(names[Enum.IsDefined(type) ? (int)type : 0]);

        /// <summary>
        /// Text that matches no title gives All, the enum's default.
        /// </summary>
        public static FilterType SortTitle(string name) => allFilterTypes.FirstOrDefault(type => FilterTitle(type) == name);
    }
}
