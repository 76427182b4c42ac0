using System.Collections;

// Objects that accompany a character: its shadow, its pet, and the name tag and icons above its head.
public partial class FieldPlayerController
{
    int m_TakePetNo;

    public SceneObject? ShadowObj { get; protected set; }

    public PetController? PetCtrl { get; private set; }

    /// <summary>ID of the pet that follows the character; 0 for none.</summary>
    public int TakePetNo
    {
        get => isTransformed ? 0 : m_TakePetNo;
        set
        {
            m_TakePetNo = value;
            UpdatePetInfo();
        }
    }

    /// <summary>Whether the character is on auto-play.</summary>
    public bool autoEnabled { get; private set; }
    public void ShowAutoIcon(bool enable) => autoEnabled = enable;

    public void Init()
    {
        if (!ShadowObj.Exists() && !isObjNPC)
            ShadowObj = EffectManager.instance.SetShadowObject(Object);
    }

    /// <summary>Replaces the character's shadow, because every map has its own type of shadow.</summary>
    public void ChangeShadowObject()
    {
        if (ShadowObj.Exists())
            ShadowObj.Destroy();
        ShadowObj = null;
        Init();
    }

    public void UpdatePetInfo() => UpdatePetInfo(TakePetNo is not 0 and var no ? GlobalResources.instance.petsData.Find(no) : null);

    /// <summary>
    /// Shows the pet that follows the character. A character has at most one: a pet of another kind or quality replaces it.
    /// </summary>
    public void UpdatePetInfo(PetsElement? row)
    {
        var quality = SceneManager.inst.graphicConfig.GetPetQuality(this);
        if (quality == Config.GraphicConfig.QualityType.None || row is null)
        {
            if (PetCtrl.Exists())
                PetCtrl.Object.Destroy();
            PetCtrl = null;
        }
        else if (!PetCtrl.Exists())
            PetCtrl = PetController.Create(this, row, quality);
        else if (PetCtrl.petElement != row || PetCtrl.modelQuality != quality)
            PetCtrl.Init(this, row, quality);
    }

    public void GuildInfoUpdate() => StartTask(UpdateGuildInfo());

    /// <summary>Requests the character's guild from the server again.</summary>
    public virtual IEnumerator UpdateGuildInfo()
    {
        yield return CommonApi.GetCharacterProfileStart(profile =>
        {
            var info = profile.info;
            guildName = info.guild_name ?? "";
            guildNo = info.guild_no;
            alliNo = info.alli_no;
            guildJoinedTime = info.guild_join_date;
        }, playerNo);
        LifeBarUpdate(nameUpdate: true, iconUpdate: true);
        UpdateGraphicsQualityByOptionSetting();
    }

    public void CreateGuildIcon(bool force) => overheadPanel?.iconCtrl.GuildIconUpdate(this, force);

    public void DeleteGuildIcon() => overheadPanel?.iconCtrl.ClearIcon(OverheadPanel.OverheadIconCtrl.IconType.GUILD_ICON);

    void UpdateShadowPosition(float groundY)
    {
        if (!ShadowObj.Exists() || !ShadowObj.Active || !isRendering)
            return;
        var model = viewModelTrans is { Object.IsDestroyed: false } ? viewModelTrans.Position : Transform.Position;
        ShadowObj.Transform.Position = model with { Y = Math.Min(groundY, model.Y) };
    }
}
