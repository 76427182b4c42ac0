/// <summary>An invisible area that triggers a switch when the player enters it.</summary>
public sealed record SwitchActionArea(int switch_id, Vector3 left_bottom, Vector3 right_top)
{
    public bool InArea(Vector3 position) => Vector3.Clamp(position, left_bottom, right_top) == position;
}
