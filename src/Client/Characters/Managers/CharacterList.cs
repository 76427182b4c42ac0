/// <summary>All characters of one type on the map, such as all monsters.</summary>
sealed class CharacterList(string rootName)
{
    SceneObject? _root;

    public List<FieldPlayerController> Members { get; } = [];

    public FieldPlayerController Add(GameConstants.PlayerType type, SeatNo seatId, Vector3 position, Vector3 rotation)
    {
        // The root is made with the first character, and again if it has been destroyed since.
        if (!_root.Exists())
            _root = new(rootName);
        var character = new SceneObject($"{type} {seatId}", _root).Add<FieldPlayerController>();
        character.playerType = type;
        character.seatId = seatId;
        // Counts as the first placement, so a later SetMoveTo makes the character walk instead of
        // jump.
        character.SetPositionImmediate(position, rotation);
        character.ResetAliveTime();
        Members.Add(character);
        return character;
    }

    public void Remove(FieldPlayerController character)
    {
        // A character that is not in this list is left alone, so callers may pass one of another
        // type. One that is already destroyed is still taken off the list.
        if (Members.Remove(character) && character.Exists())
            character.Object.Destroy();
    }

    public void Clear()
    {
        foreach (var character in Members)
        {
            if (character.Exists())
                character.Object.Destroy();
        }
        Members.Clear();
    }
}
