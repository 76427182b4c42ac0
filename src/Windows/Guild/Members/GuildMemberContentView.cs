using static StringTable.TableData;

namespace GELM;

/// <summary>The page with the members of a guild.</summary>
public sealed class GuildMemberContentView : FrameContentViewAbstract
{
    public const string Path = "GELM/GuildWindow/GuildMemberContentView";

    [Bound] GuildMemberBar barTemplate = null!;

    [field: Bound] public Text memberCountLabel { get; } = null!;
    [field: Bound] public Text memberLoginLabel { get; } = null!;
    [field: Bound] public ScrollView memberBarArea { get; } = null!;
    [field: Bound] public DropDown sortCategoryDropdown { get; } = null!;

    public void ResetBarList() => memberBarArea.Content!.Object.ClearCopies();

    public GuildMemberBar CreateBar() => barTemplate.AddCopy();
}

/// <summary>A row with a member and their rank in the guild.</summary>
public sealed class GuildMemberBar : CharacterDetailBarBase
{
    [Bound] Image roleIcon = null!;
    [Bound] Text roleText = null!;

    /// <param name="role">Text with the member's rank and rights.</param>
    /// <param name="icon">Icon of master and deputies; null for all others.</param>
    public void SetRole(string role, string? icon)
    {
        roleText.Value = role;
        roleIcon.Object.Active = icon is not null;
        if (icon is not null)
            roleIcon.Sprite = Sprites.Get("Icon", icon);
    }

    // Members on auto-play are shown with their channel as well, so that others can join them.
    protected override string LoginText(bool logined, byte autoType, DateTime loginDate, int channel) => logined && autoType == 1 && channel > 0
        ? StringTable.GetStringTable(GuildMemberInfoUI14, base.LoginText(logined, autoType: 0, loginDate, channel))
        : base.LoginText(logined, autoType, loginDate, channel);
}
