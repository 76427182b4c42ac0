using System.Globalization;
using static StringTable;

namespace Config;

// Creates the rows that the settings pages have in common.
public sealed partial class ConfigSetting
{
    static IConfigElement[] When(bool isThere, Func<IConfigElement> row) => isThere ? [row()] : [];

    static string[] Texts(params TableData[] keys) => [.. keys.Select(GetStringTable)];

    static ConfigElement_TextLine Heading(TableData text) => new(alwaysEditFunc, GetStringTable(text));

    static ConfigElement_Toggle Switch(TableData title, Func<bool> load, Action<bool> store) =>
        new(store, load, alwaysEditFunc, GetStringTable(title));

    static ConfigElement_Button Press(TableData title, TableData text, Action action) =>
        new(action, () => GetStringTable(text), alwaysEditFunc, GetStringTable(title));

    // Changing the language takes effect at once and is not part of the edited copy. The row only shows the current one.
    static ConfigElement_Button Language(TableData title, Func<LanguageType> load, Action<Action> choose)
    {
        var row = new ConfigElement_Button(null, () => CommonUtilBase.GetUILanguageName(load()), alwaysEditFunc, GetStringTable(title));
        row.clickAction = () => choose(row.ValueUpdate);
        return row;
    }

    // Steps follow the order of the enum. 'first' is the enum value of the first step.
    static ConfigElement_StepSlider Steps<T>(
        TableData title, Func<T> load, Action<T> store, int first, string[] labels, Func<ConfigEditableType>? editable = null) where T : struct, Enum =>
        new(step => store(Value<T>(step + first)), () => Number(load()) - first, editable ?? alwaysEditFunc, GetStringTable(title), labels);

    static ConfigElement_RadioBox Choice<T>(TableData title, Func<T> load, Action<T> store, int first, string[] labels) where T : struct, Enum =>
        new(index => store(Value<T>(index + first)), () => Number(load()) - first, alwaysEditFunc, GetStringTable(title), labels);

    static T Value<T>(int number) where T : struct, Enum => (T)Enum.ToObject(typeof(T), number);

    static int Number<T>(T value) where T : struct, Enum => Convert.ToInt32(value, CultureInfo.InvariantCulture);
}
