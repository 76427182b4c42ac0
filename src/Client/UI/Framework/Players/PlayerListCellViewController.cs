/*
 * Creates a player's card from a template and fills it. A profile set through the property and one
 * requested by player number both end in the same task, which writes the texts and loads the icon.
 * Each update first stops the tasks of the earlier one, so a card shows the latest request.
 * Derived cards reuse the generic creation method with their own controller type or template.
 */
using System.Collections;
using System.Globalization;

namespace GELM;

/// <summary>Fills a player's card with a profile, which is either passed in or requested from the server.</summary>
public class PlayerListCellViewController : Component
{
    const string Template = "GELM/Player/PlayerListCellView";

    GetCharacterProfileRespons? _characterProfileRespons;
    PlayerListCellView? _contentView;

    public GameEvent<PlayerListCellViewController> onClick { get; } = new();

    public virtual ProfileIcon profileIconLoader => contentView.profileIconLoader;

    public virtual GetCharacterProfileRespons? characterProfileRespons
    {
        get => _characterProfileRespons;
        set
        {
            // Null only clears the stored profile; the texts on the card stay as they are.
            _characterProfileRespons = value;
            if (value is not null)
                UpdateContents(value, false);
        }
    }

    public virtual PlayerListCellView contentView
    {
        // Looks the view up again if none is stored yet or the stored one no longer exists.
        get => _contentView.Exists() ? _contentView : _contentView = Get<PlayerListCellView>()!;
        set => _contentView = value;
    }

    public static PlayerListCellViewController Create() => Create<PlayerListCellViewController>(Template);

    protected static T Create<T>(string template = Template) where T : PlayerListCellViewController, new() => UIUtil.CreateUI(template).GetOrAdd<T>();

    protected override void OnCreate()
    {
        var view = contentView;
        // Clears the template's texts, so that the card is blank until a profile arrives.
        foreach (var text in (Text[])[view.nameText, view.idText, view.levelText, view.jobText, view.loginText, view.messageText])
            text.Value = "";
        view.degreeIconImage.Enabled = false;
        // Passes the controller along, so that one handler can serve a whole list and still know
        // which card was clicked.
        view.button.OnClick.Add(() => onClick.Raise(this));
    }

    protected override void OnDestroy()
    {
        if (_contentView.Exists())
            _contentView.Object.Destroy();
    }

    /// <summary>Requests a player's profile and shows it on the card. An earlier request for the same card is cancelled.</summary>
    public virtual TaskHandle UpdateContents(int playerNo)
    {
        // Without this, a late reply for an earlier player could overwrite the newer one.
        StopAllTasks();
        return StartTask(UpdateContentsInternal(playerNo));
    }

    public virtual TaskHandle UpdateContents(GetCharacterProfileRespons profile, bool waitIconLoad)
    {
        StopAllTasks();
        return StartTask(UpdateContentsInternal(profile, waitIconLoad));
    }

    /// <summary>Requests the profile and shows it on the card. If the server does not respond, the card stays unchanged.</summary>
    protected virtual IEnumerator UpdateContentsInternal(int playerNo)
    {
        GetCharacterProfileRespons? reply = null;
        yield return CommonApi.GetCharacterProfileStart(profile => reply = profile, playerNo);
        // Fills the card within this task. UpdateContents would stop all tasks first, including
        // this one.
        if (reply is not null)
            yield return UpdateContentsInternal(reply, false);
    }

    protected virtual IEnumerator UpdateContentsInternal(GetCharacterProfileRespons profile, bool waitIconLoad)
    {
        // Sets the field, not the property, because the property's setter would start this update
        // again.
        _characterProfileRespons = profile;
        var view = contentView;
        var info = profile.info;
        // The name is escaped so that characters in it are not read as markup; the message below
        // is treated in the same way.
        view.nameText.Value = Markup.Escape(info.character_name ?? "");
        // Groups the digits independently of the system's language: 1234567 becomes 1,234,567.
        view.idText.Value = StringTable.GetStringTable(StringTable.TableData.CharacterBarUI4, info.character_no.ToString("#,0", CultureInfo.InvariantCulture));
        view.levelText.Value = string.Create(CultureInfo.InvariantCulture, $"Lv{info.level}");
        view.jobText.Value = GlobalResources.instance.jobData.FindByJobID(info.job_no)?.name ?? "";
        view.loginText.Value = GuildUtil.GetLoginStatus(info.is_login, info.autohunt_flag, info.login_date);
        view.messageText.Value = Markup.Escape(info.message ?? "");
        var icon = view.profileIconLoader.LoadPlayerIconImage(info.cdn_dir, isForce: false, info.character_no);
        // When waiting, the task ends only after the icon's task, so a caller can show a complete
        // card. Otherwise the icon loads in a task of its own, which the next update also stops.
        if (waitIconLoad)
            yield return icon;
        else
            StartTask(icon);
    }
}
