namespace Engine;

/// <summary>Writes to the console from which the program was started.</summary>
public static class ConsoleExtension
{
    /// <summary>Writes a line. Skips it if the terminal was closed, or if the output goes to a file on a full disk.</summary>
    public static void TryWriteLine(this TextWriter console, string text)
    {
        try
        {
            console.WriteLine(text);
        }
        catch (IOException)
        {
            // Continues, because the program does not need its console.
        }
    }
}
