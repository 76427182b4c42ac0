namespace GELM;

/// <summary>The page with the functions of the player's guild.</summary>
public sealed class GuildFunctionContentView : FrameContentViewAbstract
{
    [Bound] ScrollView funcBarArea = null!;
    [Bound] GuildFunctionBar funcBarTemplate = null!, dangerBarTemplate = null!;

    public void CreateBar(string funcName, string detail, string icon, string buttonName, bool isDangerous, Action onClick)
    {
        var bar = (isDangerous ? dangerBarTemplate : funcBarTemplate).AddCopy();
        bar.Show(funcName, detail, icon, buttonName);
        bar.cell.button.OnClick.Add(onClick);
    }

    public void ClearBar() => funcBarArea.Content!.Object.ClearCopies();
}

/// <summary>A function of the guild with its description and its button.</summary>
public sealed class GuildFunctionBar : Component
{
    [Bound] Image icon = null!;
    [Bound] Text detail = null!;

    public ProfileFunctionCell cell => Get<ProfileFunctionCell>()!;

    public void Show(string name, string detail, string icon, string buttonName)
    {
        cell.desc.Value = name;
        this.detail.Value = detail;
        cell.buttonText.Value = buttonName;
        this.icon.Sprite = Sprites.Get("icons", icon);
    }
}
