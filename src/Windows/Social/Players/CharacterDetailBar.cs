using static SystemExtension.GameNumber.Extension;
using static StringTable.TableData;

namespace GELM;

/// <summary>A row with a player.</summary>
public class CharacterDetailBarBase : Component
{
    [Bound] Text m_userNameText = null!, m_userIdText = null!, m_levelText = null!, m_jobText = null!, m_loginInfoText = null!, m_userMessageText = null!;
    [Bound] ProfileIcon m_profileIcon = null!;
    [Bound] Button m_barButton = null!;
    TaskHandle? _iconTask;

    /// <summary>ID of the player in the row.</summary>
    public int playerNo { get; private set; }

    /// <summary>Index of the row in the list. The row's events pass it to their handlers.</summary>
    public int ContentID { get; set; }

    public GameEvent<int> OnClickBar { get; } = new();

    public static CharacterDetailBarBase Create(SceneObject parent) => UIUtil.CreateUI<CharacterDetailBarBase>("GELM/Friend/CharacterDetailInfoBar", parent);

    /// <summary>Shows the name, level, job, message and login of a player.</summary>
    public void SetInfo(PlayerListData player)
    {
        playerNo = player.inCharaNo;
        m_userNameText.Value = Markup.Escape(player.inCharaName);
        m_userIdText.Value = StringTable.GetStringTable(CharacterBarUI4, player.inCharaNo.DigitText());
        m_levelText.Value = StringTable.GetStringTable(CharacterBarUI1, player.inLevel);
        m_jobText.Value = GlobalResources.instance.jobData.GetFullName(player.inJobNo);
        m_userMessageText.Value = Markup.Escape(player.message.ReplaceLineEndings(" "));
        SetLoginInfo(player.inLogined, player.autohunt_flag, player.login_date, player.login_channel);
        m_loginInfoText.Object.Active = player.inLogined || player.login_date != default;
        LoadIcon(player.cdn_dir, player.inCharaNo);
    }

    public void SetLoginInfo(bool logined, byte autoType, DateTime loginDate, int channel) =>
        m_loginInfoText.Value = LoginText(logined, autoType, loginDate, channel);

    /// <summary>Loads a player's picture, and stops loading the former one.</summary>
    public void LoadIcon(string? cdn, int playerNo)
    {
        _iconTask?.Stop();
        m_profileIcon.SetProfileIconDefault();
        _iconTask = StartTask(m_profileIcon.LoadPlayerIconImage(cdn, isForce: false, playerNo));
    }

    public void Select(bool selected) => SelectBar.Select(this, selected);

    protected override void OnCreate() => m_barButton.OnClick.Add(() => OnClickBar.Raise(ContentID));

    protected virtual string LoginText(bool logined, byte autoType, DateTime loginDate, int channel) => logined && autoType != 1 && channel > 0
        ? StringTable.GetStringTable(CharacterBarUI2, channel) : GuildUtil.GetLoginStatus(logined, autoType, loginDate);
}

/// <summary>A row with a player and an additional button.</summary>
public class CharacterDetailBarWithButton : CharacterDetailBarBase
{
    [Bound] Button m_genericButton = null!;
    [Bound] Text m_genericButtonText = null!;

    public GameEvent<int> OnClickGenericButton { get; } = new();

    public string GenericButtonText
    {
        set => m_genericButtonText.Value = value;
    }

    public bool HasGenericButton
    {
        set => m_genericButton.Object.Active = value;
    }

    /// <summary>Whether the button looks disabled. It can still be pressed and then explains why.</summary>
    public bool IsShaded
    {
        set => m_genericButton.Shade(!value, m_genericButtonText);
    }

    public static new CharacterDetailBarWithButton Create(SceneObject parent) =>
        UIUtil.CreateUI<CharacterDetailBarWithButton>("GELM/Friend/CharacterDetailInfoBarWithButton", parent);

    protected override void OnCreate()
    {
        base.OnCreate();
        m_genericButton.OnClick.Add(() => OnClickGenericButton.Raise(ContentID));
    }
}
