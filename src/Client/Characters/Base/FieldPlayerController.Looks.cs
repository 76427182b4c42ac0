// How a character looks beside its avatar. None of it is shown yet.
public partial class FieldPlayerController
{
    /// <summary>As what a summoner goes about; 0 for itself.</summary>
    public int transformedId { get; private set; }
    public bool isTransformed => transformedId > 0;

    /// <summary>The pet that follows; 0 for none.</summary>
    public int TakePetNo { get; set; }

    public PetController? PetCtrl { get; set; }

    /// <summary>Whether it plays by itself.</summary>
    public bool autoEnabled { get; set; }
    public void ShowAutoIcon(bool enable) => autoEnabled = enable;

    /// <summary>The shadow below it.</summary>
    public SceneObject? ShadowObj { get; protected set; }

    /// <summary>Sets how solid it is, from 0 to 1.</summary>
    public void SetAlpha(float alpha) => m_alpha = alpha;
    protected float m_alpha = 1;

    public virtual System.Collections.IEnumerator UpdateGuildInfo()
    {
        yield break;
    }

    public void SetStandbyAnimation()
    {
    }

    public void UpdateGraphicsQualityByOptionSetting()
    {
    }

    /// <summary>Takes the light and the shadow of another field.</summary>
    public void SetLightDirection()
    {
    }

    public void ChangeShadowObject()
    {
    }
}
