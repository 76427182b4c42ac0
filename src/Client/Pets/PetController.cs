/// <summary>The pet that follows a character. There are none yet.</summary>
public sealed class PetController : Component
{
    /// <summary>The character that it follows.</summary>
    public FieldPlayerController? ownerPlayerCtrler { get; set; }

    public bool isVisible { get; set; } = true;

    public static PetController? Create(FieldPlayerController owner, PetsElement pet, Config.GraphicConfig.QualityType quality) => null;

    /// <summary>Takes its place beside the owner, at once if forced.</summary>
    public void UpdateState(bool isForce)
    {
    }
}
