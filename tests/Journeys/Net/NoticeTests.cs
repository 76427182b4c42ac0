using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

/// <summary>Sends the player every notice in the server's code, with as many arguments as the server sends.</summary>
public sealed partial class NoticeTests : FieldJourney
{
    /// <summary>Number of arguments that some of the server's methods add to each notice.</summary>
    static readonly Dictionary<string, int> Added = new() { [""] = 0, ["Tell(player"] = 2, ["TellOthers(seat"] = 1, ["TellCompanions(seat"] = 1, ["End("] = 3 };

    [Fact]
    public void ClientReadsNoArgumentThatServerDoesNotSend()
    {
        EnterField();
        var errors = new List<string>();
        foreach (var file in Directory.GetFiles(ServerFolder(), "*.cs", SearchOption.AllDirectories))
        {
            var code = File.ReadAllText(file);
            foreach (Match notice in Notices.Matches(code))
            {
                var key = notice.Groups["key"].Value;
                string[] arguments = [.. Enumerable.Repeat("1", Added[notice.Groups["by"].Value] + CountArguments(code.AsSpan(notice.Index + notice.Length)))];
                if (Xunit.Record.Exception(() => NetManager.DoSystemNotifyChatLog(key, arguments)) is { } error)
                    errors.Add($"{Path.GetFileName(file)}, {key} with {arguments.Length} arguments: {error}");
            }
        }
        Assert.Empty(errors);
    }

    /// <summary>Counts the arguments that follow in a call, up to its closing bracket.</summary>
    static int CountArguments(ReadOnlySpan<char> code)
    {
        var (count, depth) = (0, 0);
        foreach (var sign in code)
        {
            depth += sign is '(' or '[' ? 1 : sign is ')' or ']' ? -1 : 0;
            if (depth < 0 || sign == ';')
                break;
            count += depth == 0 && sign == ',' ? 1 : 0;
        }
        return count;
    }

    static string ServerFolder([CallerFilePath] string file = "") => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, "../../../src/LocalServer"));

    [GeneratedRegex("""(?:\b(?<by>Tell\(player|TellOthers\(seat|TellCompanions\(seat|End\()[^()]*?)?(?<=")(?<key>notify_\w+)""")]
    private static partial Regex Notices { get; }
}
