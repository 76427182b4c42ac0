/// <summary>Holds what lives as long as the game: the interface, the models and the field's managers.</summary>
public sealed partial class GameSystem : GameSystemBase
{
    public static GameSystem inst { get; private set; } = null!;

    protected override void OnCreate()
    {
        Object.KeepAcrossScenes();
        base_inst = inst = this;
        CreateModels();
    }
}
