// Text commands by which the server controls much of what happens on a map. Each feature registers the words that it handles.
public partial class NetManager
{
    static readonly Dictionary<string, Action<string[]>> commands = [];

    /// <summary>
    /// Command words that are not logged: responses to the client's own commands, and unknown words that were logged once.
    /// </summary>
    static readonly HashSet<string> QuietCommands = [];

    /// <summary>Registers a command word. Features call this in a module initializer, next to the code that handles the word.</summary>
    public static void AddCommand(string word, Action<string[]> run)
    {
        if (!commands.TryAdd(word, run))
            throw new ArgumentException($"The server command '{word}' is there already.");
    }

    /// <summary>Marks a word as a response to one of the client's own commands, so that it is not logged as unknown.</summary>
    internal static void ExpectReply(string word) => QuietCommands.Add(word);

    /// <summary>
    /// Handles a command from the server. Responses to the client's own commands are handled here as well, mostly without any effect.
    /// </summary>
    public void DoCommand(string command, string[] args)
    {
        if (commands.TryGetValue(command, out var run))
            run(args);
        else if (QuietCommands.Add(command))
            Log.Info("net", $"The server command '{command}' does nothing here.");
    }
}
