/// <summary>A row of the list of channels (parallel copies of a map).</summary>
public sealed class ChannelSelectBar : Component
{
    const int COMFORTABLE_PAR = 30, NORMAL_PAR = 50, CONGESTION_PAR = 99;

    static readonly Color Here = Color.Rgb(0x12625D), Elsewhere = Color.Rgb(0x20284A);

    [Bound] Text _text = null!;

    public MobfieldInfo mobFieldInfo { get; private set; }
    public Toggle toggle => Get<Toggle>()!;

    public void SetInfo(string fieldName, MobfieldInfo info, bool isNowLoginedChannel)
    {
        mobFieldInfo = info;
        _text.Value = $"{fieldName} ch{info.channel} [{GetTrafficStr(info.connection_status_percent)}]";
        _text.IsBold = isNowLoginedChannel;
        _text.Color = isNowLoginedChannel ? Here : Elsewhere;
    }

    public static string GetTrafficStr(int percent) => StringTable.GetStringTable(percent switch
    {
        <= COMFORTABLE_PAR => StringTable.TableData.ChannelSelectUI5,
        <= NORMAL_PAR => StringTable.TableData.ChannelSelectUI6,
        <= CONGESTION_PAR => StringTable.TableData.ChannelSelectUI7,
        _ => StringTable.TableData.ChannelSelectUI8,
    });
}
