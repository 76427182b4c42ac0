/*
 * Keeps the states of help pages in a dictionary that is restored from the preferences on creation
 * and written back in full by HelpFlagSave. HelpUpdateMessage marks a locked page as NEW and
 * queues a message about it. Read, called from that message or directly, marks the page as RELEASE
 * and opens it. A page without an entry counts as locked, unless its table row is released from
 * the start.
 */
using System.Globalization;
using static StringTable.TableData;

/// <summary>Remembers which help pages the player has unlocked and read.</summary>
public sealed class HelpBookManager : Component
{
    const string Key = "HelpBook";

    /// <summary>
    /// These numbers are stored in the preferences, so existing members must keep their values.
    /// </summary>
    public enum ReleaseState : byte { NON, NEW, RELEASE }

    public enum HelpUIReleaseCategory
    {
        Control = 1,
        Equip = 2,
        Status = 4,
        Skill = 5,
        Shortcut = 6,
        Party = 7,
        Friend = 8,
        Guild = 9,
        JobChange = 13,
    }

    public static HelpBookManager? inst { get; private set; }

    public Dictionary<byte, ReleaseState> HelpFlagDict { get; } = [];

    protected override void OnCreate()
    {
        inst = this;
        HelpFlagLoad();
    }

    public void HelpFlagLoad()
    {
        foreach (var entry in Preferences.GetText(Key).Split(','))
        {
            // Skips malformed entries and state 0: of "3:1,7:2,x", only pages 3 and 7 are added.
            // TryAdd keeps a state that is already in memory.
            if (entry.Split(':') is [var no, var state] && byte.TryParse(no, CultureInfo.InvariantCulture, out var helpNo)
                && byte.TryParse(state, CultureInfo.InvariantCulture, out var value) && value != 0)
                HelpFlagDict.TryAdd(helpNo, (ReleaseState)value);
        }
    }

    public void HelpFlagSave(byte help_no, ReleaseState state)
    {
        HelpFlagDict[help_no] = state;
        // Format D writes the state as a number, because HelpFlagLoad cannot parse names: page 3
        // as NEW becomes "3:1".
        Preferences.Set(Key, string.Join(',', HelpFlagDict.Where(flag => flag.Value != ReleaseState.NON).Select(flag => $"{flag.Key}:{flag.Value:D}")));
    }

    /// <summary>Unlocks a help page and tells the player. Does nothing if the page is already unlocked.</summary>
    public void HelpUpdateMessage(byte no)
    {
        // An unknown page returns here too, since null does not match the pattern.
        if (GlobalResources.instance.helpBookData.Find(no) is not { released: false } book || HelpFlagDict.ContainsKey(no))
            return;
        var way = TutorialUtil.ForDevice(StringTable.GetStringTable(HelpBookClearUI2, book.helpItemName));
        TweenMessageManager.Instance.AddMessageQueue(new($"{StringTable.GetStringTable(HelpBookClearUI1)}\n{way}", ApplyMessage.TYPE.HELP, () => Read(book)));
        HelpFlagSave(no, ReleaseState.NEW);
    }

    /// <summary>Opens a help page and marks it as read.</summary>
    public void Read(HelpBookElement book)
    {
        if (HelpFlagDict.GetValueOrDefault(book.helpNo) != ReleaseState.RELEASE)
            HelpFlagSave(book.helpNo, ReleaseState.RELEASE);
        HelpContentExec.Create(null, book);
    }
}
