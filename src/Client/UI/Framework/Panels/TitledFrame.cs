/// <summary>Leaves out the header of a frame while there is no title.</summary>
public sealed class TitledFrame : Component
{
    [Bound] Text _titleText = null!;
    [Bound] SceneObject _header = null!;

    protected override void OnLateUpdate() => _header.Active = _titleText.Value.Length > 0;
}
