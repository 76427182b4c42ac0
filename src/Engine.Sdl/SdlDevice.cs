using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;

namespace Engine.Sdl;

/// <summary>
/// Gives access to the real machine: battery, clipboard, browser, dialogs and language. Another language can be given instead of the
/// system's.
/// </summary>
public sealed unsafe partial class SdlDevice(SdlWindow window, GlDevice graphics, string? language = null) : Device
{
    static readonly ConcurrentQueue<(Action<string?> Chosen, string? File)> Answers = new();

    public override float BatteryLevel
    {
        get
        {
            int seconds, percent;
            SDL_GetPowerInfo(&seconds, &percent);
            return percent < 0 ? -1 : percent / 100f;
        }
    }

    public override bool IsCharging =>
        SDL_GetPowerInfo(null, null) is SDL_PowerState.SDL_POWERSTATE_CHARGING or SDL_PowerState.SDL_POWERSTATE_CHARGED;

    public override string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public override string Locale
    {
        get
        {
            if (language is not null)
                return language;
            using var wanted = SDL_GetPreferredLocales();
            if (wanted is not { Count: > 0 })
                return base.Locale;
            var spoken = PtrToStringUTF8(wanted[0].language);
            var country = PtrToStringUTF8(wanted[0].country);
            return country is null ? spoken ?? base.Locale : $"{spoken}-{country}";
        }
    }

    public override KeyCode KeyAt(KeyCode american) =>
        KeyMap.FindPlace(american) is var place && KeyMap.Find(place, SDL_GetKeyFromScancode(place, SDL_Keymod.SDL_KMOD_NONE, true)) is not KeyCode.None and var key
            ? key : american;

    public override string? SignBesideOne => KeyMap.SignOf(SDL_Scancode.SDL_SCANCODE_GRAVE) switch
    {
        not '\0' and var sign => $"{sign}",
        // The system names no character for dead keys, which put an accent on the next letter, and none for keys that print nothing. Other keys
        // tell which keyboard it is: a German one, which has the circumflex there, or a Japanese one.
        _ when KeyMap.SignOf(SDL_Scancode.SDL_SCANCODE_GRAVE, withShift: true) == '°' => "^",
        _ when KeyMap.SignOf(SDL_Scancode.SDL_SCANCODE_EQUALS) == '^' => "半/全",
        _ => null,
    };

    public override void GiveBackMemory(bool isSeen)
    {
        if (isSeen)
        {
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
            return;
        }
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        graphics.FreeGone();
        FreedMemory.GiveBack();
    }

    /// <summary>Calls back with the files that the player has chosen since the last call.</summary>
    public static void Poll()
    {
        while (Answers.TryDequeue(out var answer))
            answer.Chosen(answer.File);
    }

    /// <summary>Shows a message in a window of the system, or on the console if no window can be opened.</summary>
    public static void Tell(string title, string text)
    {
        Console.Error.TryWriteLine($"{title}: {text}");
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, BreakLines(text), null);
    }

    /// <summary>
    /// Breaks long lines at a space on Linux, where message windows do not do this and would be wider than the screen.
    /// </summary>
    public static string BreakLines(string text) => OperatingSystem.IsLinux() ? LongLine.Replace(text, "$1\n") : text;

    [GeneratedRegex("(?=.{81})(.{1,80}) ")]
    static partial Regex LongLine { get; }

    public override void ShowMessage(string title, string text)
    {
        if (window.IsOffscreen || !SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, BreakLines(text), window.Handle))
            base.ShowMessage(title, text);
    }

    public override void ChooseFile(string kind, string patterns, Action<string?> chosen)
    {
        if (window.IsOffscreen)
        {
            chosen(null);
            return;
        }
        // Allocated outside the garbage collector's reach, because the system reads the filters until the player has chosen a file, which
        // may take minutes.
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = Utf8(kind);
        filter->pattern = Utf8(patterns);
        var question = new Question(chosen, (nint)filter);
        SDL_ShowOpenFileDialog(&FileChosen, GCHandle.ToIntPtr(GCHandle.Alloc(question)), window.Handle, filter, 1, (byte*)null, false);
    }

    protected override bool Launch(string address) => SDL_OpenURL(address);

    sealed record Question(Action<string?> Chosen, nint Filter);

    static byte* Utf8(string text) => (byte*)Marshal.StringToCoTaskMemUTF8(text);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void FileChosen(nint user, byte** files, int filter)
    {
        var handle = GCHandle.FromIntPtr(user);
        var question = (Question)handle.Target!;
        handle.Free();
        var filters = (SDL_DialogFileFilter*)question.Filter;
        Marshal.FreeCoTaskMem((nint)filters->name);
        Marshal.FreeCoTaskMem((nint)filters->pattern);
        NativeMemory.Free(filters);
        // Some systems call this on another thread, so the result is only queued here.
        if (files is null)
        {
            var reason = SDL_GetError();
            Answers.Enqueue((_ =>
            {
                Log.Warning("files", $"No window to choose a file: {reason}");
                Main.ShowMessage("Files", "No file can be chosen here. On Linux, install 'zenity' for it.");
                question.Chosen(null);
            }, null));
        }
        else
            Answers.Enqueue((question.Chosen, files[0] is null ? null : PtrToStringUTF8(files[0])));
    }
}
