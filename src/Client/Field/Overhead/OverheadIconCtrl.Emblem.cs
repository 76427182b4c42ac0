using System.Collections;
using static OverheadPanel.OverheadIconCtrl.IconPositionType;
using static OverheadPanel.OverheadIconCtrl.IconType;

namespace OverheadPanel;

// Guild emblems above characters, if the player's settings show them.
public partial class OverheadIconCtrl
{
    bool isAskingForEmblem;

    public void GuildIconUpdate(FieldPlayerController owner, bool isForce) => NetManager.OnceASecond(this, () =>
    {
        if (!this.Exists() || !owner.Exists())
            return;
        ClearIcon(GUILD_ICON);
        UpdateGuildIcon(owner, isForce);
    });

    /// <summary>Shows or hides the guild emblem, depending on the player's settings.</summary>
    public void UpdateGuildIcon(FieldPlayerController owner, bool isForce = false)
    {
        if (!SceneManager.inst.graphicConfig.GetGuildIconDraw(owner))
            ClearIcon(GUILD_ICON);
        else if (!isAskingForEmblem && !ExistIcon(GUILD_ICON))
            CommonUtilBase.StartCoroutine(AddGuildIcon(owner, isForce));
    }

    /// <summary>Adds an icon whose picture was made by players.</summary>
    public void AddMaskedIcon(IconPositionType position, string path, IconType type)
    {
        var icon = UIUtil.CreateUI<ProfileIcon>("GELM/OverheadPanel/MaskedOverheadProfileIcon_Large", GetAnchor(position));
        icon.Object.SiblingIndex = 0;
        icon.Object.Active = false;
        CommonUtilBase.StartCoroutine(icon.LoadGuildSmallIconImage(path));
        iconList.Add(new(icon.Get<Image>()!, type, ""));
    }

    IEnumerator AddGuildIcon(FieldPlayerController owner, bool isForce)
    {
        isAskingForEmblem = true;
        var (guild, path) = (owner.guildNo, "");
        yield return CommonApi.GetGuildCdnPathStartWithTrap(reply => path = reply.result == ServerApiResult.GAMEAPIRESULT_OK ? reply.path ?? "" : "", guild);
        isAskingForEmblem = false;
        if (!this.Exists() || !owner.Exists())
            yield break;
        if (owner.guildNo != guild)
        {
            UpdateGuildIcon(owner, isForce);
            yield break;
        }
        if (isForce)
        {
            ProfileIcon.ClearGuildSmallIconCache(path);
            ProfileIcon.ClearGuildIconCache(path);
        }
        if (!ExistIcon(GUILD_ICON))
            AddMaskedIcon(NameLeft, path, GUILD_ICON);
    }
}
