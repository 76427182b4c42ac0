using System.Globalization;

/// <summary>A lesson: what starts it, what it teaches, and for whom it comes too late.</summary>
public sealed partial class TutorialActionElement : ITableRecord
{
    const int ActionParameters = 1, SkipConditions = 3;

    public int id;

    public Trigger? trigger { get; set; }
    public Action? action { get; set; }

    /// <summary>Groups of achievements. Whoever has a whole group needs no lesson.</summary>
    public int[][] skipAchieveNos { get; private set; } = [];

    public TriggerType triggerType => trigger?.triggerType ?? TriggerType.None;
    public ActionType actionType => action?.actionType ?? ActionType.None;

    public void Fields(RecordCodec c)
    {
        var (actionType, triggerType) = (ActionType.None, TriggerType.None);
        c.I32(ref id);
        c.I32(ref actionType);
        c.I32(ref triggerType);
        trigger = Trigger.Create(triggerType, Pieces(c.Str16("triggerParameters")));
        action = Action.Create(actionType, Pieces(c.buildVersion >= ActionParameters ? c.Str16("actionParameters") : ""));
        if (c.buildVersion >= SkipConditions && c.Str16(nameof(skipAchieveNos)) is var skips && !string.IsNullOrWhiteSpace(skips))
            skipAchieveNos = [.. skips.Split('|').Select(group => group.Split('&').Select(NumberOrZero).ToArray())];
    }

    static string[] Pieces(string parameters) => parameters.Split(',', StringSplitOptions.RemoveEmptyEntries);
    static int Number(string[] pieces, int index) => pieces.Length > index ? int.Parse(pieces[index], CultureInfo.InvariantCulture) : 0;
    static float Metres(string piece) => float.Parse(piece, CultureInfo.InvariantCulture);
    static int NumberOrZero(string piece) => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
