using System.Globalization;

// Requests for items and monsters that tutorial lessons require. Nothing calls them, because no lesson here requires any.
public partial class CommonApi
{
    /// <summary>Requests an item that a tutorial lesson requires.</summary>
    public static TaskHandle CallTutorialSpecialGetItemStart(Action<ServerApiResult> dst, int item_no, int amount) => AskTutor(dst, "GetItem", item_no, amount);

    /// <summary>Asks the server to create a monster that a tutorial lesson requires.</summary>
    public static TaskHandle CallTutorialSpecialPopMobStart(Action<ServerApiResult> dst, int mob_no, int mob_lv, float pos_x, float pos_y, float pos_z) =>
        AskTutor(dst, "PopMob", mob_no, mob_lv, pos_x, pos_y, pos_z);

    public static TaskHandle CallTutorialSpecialRemMobAllStart(Action<ServerApiResult> dst) => AskTutor(dst, "RemMobAll");

    static TaskHandle AskTutor(Action<ServerApiResult> dst, string command, params IFormattable[] args) =>
        NetManager.inst.ExchangePacket<TutorialSpecialResponsePacket>(reply => dst(reply.result),
            new TutorialSpecialRequest(command, string.Join(' ', args.Select(arg => arg.ToString(null, CultureInfo.InvariantCulture)))));
}
