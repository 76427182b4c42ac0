using System.Collections;

// What goes with a character: its shadow, its pet, the signs above its head.
public partial class FieldPlayerController
{
    int m_TakePetNo;

    /// <summary>The shadow below it.</summary>
    public SceneObject? ShadowObj { get; protected set; }

    public PetController? PetCtrl { get; private set; }

    /// <summary>The pet that follows; 0 for none.</summary>
    public int TakePetNo
    {
        get => isTransformed ? 0 : m_TakePetNo;
        set
        {
            m_TakePetNo = value;
            UpdatePetInfo();
        }
    }

    /// <summary>Whether it plays by itself.</summary>
    public bool autoEnabled { get; private set; }
    public void ShowAutoIcon(bool enable) => autoEnabled = enable;

    /// <summary>Gives it a shadow.</summary>
    public void Init()
    {
        if (!ShadowObj.Exists() && !isObjNPC)
            ShadowObj = EffectManager.instance.SetShadowObject(Object);
    }

    /// <summary>Every field has its own kind of shadow.</summary>
    public void ChangeShadowObject()
    {
        if (ShadowObj.Exists())
            ShadowObj.Destroy();
        ShadowObj = null;
        Init();
    }

    public void UpdatePetInfo() => UpdatePetInfo(TakePetNo is not 0 and var no ? GlobalResources.instance.petsData.Find(no) : null);

    /// <summary>One pet at most follows: another kind, or another quality, takes the place of the one before.</summary>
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

    /// <summary>Asks for its guild anew.</summary>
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
