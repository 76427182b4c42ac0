using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Engine;

/// <summary>Makes every text as long as its translations may be, to find labels that are too small.</summary>
public static partial class LongerTexts
{
    /// <summary>Greatest share by which translations are longer than English texts.</summary>
    const float Growth = 0.3f;

    static readonly ConditionalWeakTable<string, object> Made = [];

    /// <summary>Makes the interface show lengthened texts until another translation callback (<see cref="Text.Renewed"/>) is set.</summary>
    public static void Begin()
    {
        var renewed = Text.Renewed;
        Text.Renewed = text => Made.TryGetValue(text, out _) ? text : Lengthen(renewed?.Invoke(text) ?? text);
        Text.RenewAll();
    }

    /// <summary>Lengthens the words of a text, but not its tags and numbers.</summary>
    public static string Lengthen(string text)
    {
        var missing = 0f;
        var longer = TagOrWord.Replace(text, match =>
        {
            if (match.Value[0] == '<')
                return match.Value;
            missing += match.Length * Growth;
            var more = (int)MathF.Round(missing);
            missing -= more;
            return match.Value + new string(match.Value[^1], more);
        });
        Made.AddOrUpdate(longer, Made);
        return longer;
    }

    [GeneratedRegex(@"<[^>]*>|\p{L}+")]
    static partial Regex TagOrWord { get; }
}
