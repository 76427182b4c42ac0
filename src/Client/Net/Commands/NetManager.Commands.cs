// The server steers much of the field by text commands. Each feature registers the words that it carries out.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> commands = [];

    /// <summary>Words of which the log says nothing: replies that somebody waits for, and unknown ones that it has named.</summary>
    static readonly HashSet<string> QuietCommands = [];

    /// <summary>Adds a command word. Features call it in a module initializer, beside what the word does.</summary>
    public static void AddCommand(string word, Action<string[]> run)
    {
        if (!commands.TryAdd(word, run))
            throw new ArgumentException($"The server command '{word}' is there already.");
    }

    /// <summary>Says that a word comes as the reply to an own command.</summary>
    internal static void ExpectReply(string word) => QuietCommands.Add(word);

    /// <summary>Carries out a command. Replies to our own commands come here as well, mostly without an effect.</summary>
    public void DoCommand(string command, string[] args)
    {
        if (commands.TryGetValue(command, out var run))
            run(args);
        else if (QuietCommands.Add(command))
            Log.Info("net", $"The server command '{command}' does nothing here.");
    }
}
