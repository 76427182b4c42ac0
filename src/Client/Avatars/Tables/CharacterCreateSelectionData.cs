/// <summary>Base class of the tables with the options that players have when they create a character.</summary>
public abstract class CharacterCreateSelectionData : DataAbstract<byte>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    protected override byte ReadElement(RecordCodec codec)
    {
        byte id = 0;
        codec.U8(ref id);
        return id;
    }

    /// <summary>Returns the options for one sex, in the order of the table.</summary>
    protected List<byte> OfSex(int sex, CharacterPartData parts) =>
        [.. elements.Where(id => parts.Find(id) is { } part && part.sex == (sex == 0 ? 0 : 1))];
}

public sealed class CharacterCreateSelectionData_BodyColor : CharacterCreateSelectionData;

public sealed class CharacterCreateSelectionData_HairColor : CharacterCreateSelectionData;

public sealed class CharacterCreateSelectionData_FaceType : CharacterCreateSelectionData
{
    /// <summary>
    /// Each access filters the options again through the face table and builds a new list; IDs that
    /// the face table lacks are dropped.
    /// </summary>
    public List<byte> playerManFaceTypeList => OfSex(0, tables.charaFaceTypeList);
    public List<byte> playerWomanFaceTypeList => OfSex(1, tables.charaFaceTypeList);

    /// <summary>
    /// The index counts within the list for one sex, not within the whole table: if IDs 1, 2 and 3
    /// have the sexes 0, 1 and 0, then sex 0 with index 1 gives ID 3. An index outside that list
    /// throws.
    /// </summary>
    public byte GetFaceIdBySex(int sex, int index) => (sex == 0 ? playerManFaceTypeList : playerWomanFaceTypeList)[index];
}

public sealed class CharacterCreateSelectionData_HairType : CharacterCreateSelectionData
{
    /// <summary>
    /// Options are single bytes, although the hair table reads its IDs as I16, so only hair styles
    /// with IDs up to 255 can be offered here.
    /// </summary>
    public List<byte> playerManHairTypeList => OfSex(0, tables.charaHairTypeList);
    public List<byte> playerWomanHairTypeList => OfSex(1, tables.charaHairTypeList);

    public byte GetHairIdBySex(int sex, int index) => (sex == 0 ? playerManHairTypeList : playerWomanHairTypeList)[index];
}
