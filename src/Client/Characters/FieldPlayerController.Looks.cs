// How a character looks beside its avatar. None of it is shown yet.
public partial class FieldPlayerController
{
    /// <summary>As what a summoner goes about; 0 for itself.</summary>
    public int transformedId { get; private set; }
    public bool isTransformed => transformedId > 0;

    /// <summary>Wears what an event gave it, not what it chose.</summary>
    public bool isFixedAvatar => false;

    /// <summary>The pet that follows; 0 for none.</summary>
    public int TakePetNo { get; set; }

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
