namespace GELM;

/// <summary>Icon of the main screen that opens the Travel menu or the list of events.</summary>
public sealed class ConvenienceIcon : Component
{
    [Bound] Text _text = null!;
    [Bound] Button _button = null!;

    public GameEvent OnCllickFunc => _button.OnClick;

    public static ConvenienceIcon CreateSystemMenu() => Create("ui/ConvenienceWindow/SystemMenuIcon", StringTable.TableData.PickupEventUI6);
    public static ConvenienceIcon CreatePickupEvent() => Create("ui/ConvenienceWindow/ConvenienceIcon", StringTable.TableData.PickupEventUI11);

    static ConvenienceIcon Create(string path, StringTable.TableData text)
    {
        var icon = UIUtil.CreateUI<ConvenienceIcon>(path);
        icon._text.Value = StringTable.GetStringTable(text);
        return icon;
    }
}
