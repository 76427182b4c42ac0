using System.Globalization;
using static Config.ConfigEditableType;
using static PvCreateUtility;
using static StringTable.TableData;

// Settings that the maker of a room can change, one row for each.
public partial class PvRoomCreateWindowPage
{
    const int MostLetters = 16, MostDigits = 5;

    public ConfigPage GetRoomRuleConfig(PvRuleElement element)
    {
        var setting = _setting;
        var edit = _setting.editData;
        var rows = new List<IConfigElement>();
        if (edit.editRoomName)
            rows.Add(Name(setting));
        rows.Add(edit.mapList.Count == 1
            ? new ConfigElement_TitleMessage(Always, Text(PvRoomCreateUI35), edit.mapNames[0])
            : new ConfigElement_RadioBox(index => _contentView.ShowPlace(setting.mapNo = edit.GetMapId(index)), () => edit.mapList.IndexOf(setting.mapNo), Always,
                Text(PvRoomCreateUI35), [.. edit.mapNames]));
        if (edit.editPerson)
            rows.Add(Steps(GetCreateRuleName_Person(element), edit.personNums, index => setting.maxPerson = edit.GetPersonNum(index), () => edit.personList.IndexOf(setting.maxPerson)));
        if (edit.editTimeLimit)
            rows.Add(Steps(Text(PvRoomCreateUI7), edit.timeLimits, index => setting.limitTime = edit.GetTimeLimit(index), () => edit.limitList.IndexOf(setting.limitTime)));
        rows.Add(Steps(Text(PvRoomCreateUI10), edit.waitTimes, index => setting.startTime = edit.GetWaitTime(index), () => edit.waitList.IndexOf(setting.startTime)));
        if (edit.editKill)
            rows.Add(Steps(Text(PvRoomCreateUI8), edit.killNums, index => setting.killNum = edit.GetKillNum(index), () => edit.killList.IndexOf(setting.killNum)));
        if (edit.editPass)
            rows.Add(new ConfigElement_InputText(text => setting.passWord = text, () => setting.passWord, Always, Text(PvRoomCreateUI21), MostLetters, Text(PvRoomCreateUI22)));
        rows.Add(Levels(setting));
        if (Rules.enablePlayerRankLimit)
            rows.Add(Ranks(setting));
        if (edit.canWatch)
            rows.Add(new ConfigElement_Toggle(isOn => setting.isWatch = isOn, () => setting.isWatch, () => Unless(!edit.editWatch), Text(PvRoomCreateUI32)));
        return new("", [.. rows]);
    }

    static ConfigElement_InputText Name(RoomSettings setting)
    {
        ConfigElement_InputText row = null!;
        return row = new(text =>
        {
            setting.roomName = CommonUtilBase.ReplaceUserInputText(text, permitNewLine: false) ?? "";
            row.ValueUpdate();
        }, () => setting.roomName, Always, Text(PvRoomCreateUI41), MostLetters);
    }

    static ConfigElement_RangeInput Levels(RoomSettings setting)
    {
        ConfigElement_RangeInput row = null!;
        return row = new(
            text => Take(text, level => setting.limitLowLevel = FitMinLevel(level)),
            text => Take(text, level => setting.limitHighLevel = FitMaxLevel(level)),
            () => $"{setting.limitLowLevel}", () => $"{setting.limitHighLevel}", () => Unless(!setting.editData.editLevel), Text(PvRoomCreateUI25), MostDigits,
            (int)ContentType.Integer);

        void Take(string text, Action<int> take)
        {
            if (Number(text) is { } level)
                take(level);
            row.ValueUpdate();
        }
    }

    // Limits for the rank of players. The upper limit is never below the rank of the room's maker.
    static ConfigElement_RangeInput Ranks(RoomSettings setting)
    {
        ConfigElement_RangeInput row = null!;
        return row = new(
            text =>
            {
                var rank = Math.Min(Number(text) ?? setting.minPlayerRankLimit, setting.maxPlayerRank);
                setting.minPlayerRank = FitNumberRange(rank, setting.minPlayerRankLimit, setting.maxPlayerRankLimit);
                row.ValueUpdate();
            },
            text =>
            {
                var own = (int)MathF.Ceiling(PlayerController.inst.playerStatus.playerRank);
                var rank = Math.Max(Math.Max(Number(text) ?? setting.maxPlayerRankLimit, setting.minPlayerRank), own);
                setting.maxPlayerRank = FitNumberRange(rank, setting.minPlayerRankLimit, setting.maxPlayerRankLimit);
                row.ValueUpdate();
            },
            () => $"{setting.minPlayerRank}", () => $"{setting.maxPlayerRank}", () => Unless(!setting.editData.editPlayerRank), Text(PvRoomCreateUI45), MostDigits,
            (int)ContentType.Integer);
    }

    static ConfigElement_StepSlider Steps(string title, List<string> labels, Action<int> choose, Func<int> chosen) =>
        new(choose, () => Math.Max(chosen(), 0), () => Unless(labels.Count < 2), title, [.. labels]);

    static int? Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;

    static ConfigEditableType Always() => Ok;

    static ConfigEditableType Unless(bool isFixed) => isFixed ? Grayout : Ok;

    static string Text(StringTable.TableData key) => StringTable.GetStringTable(key);
}
