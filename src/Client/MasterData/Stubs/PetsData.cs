/// <summary>
/// Declares the pet table; Create loads nothing, and Find gives null whether or not ignoreConvert
/// is set.
/// </summary>
public sealed class PetsData : DataParseRecordDicAbstract<int, PetsElement>
{
    public override bool Create(byte[]? bytes) => false;

    public PetsElement? Find(int petNo, bool ignoreConvert = false) => null;
}

public sealed class PetsElement
{
    public string model_path = "", icon_path = "";
    public bool isAvatar;
    public int preview_setting, rank;

    /// <summary>
    /// The folder and the model share one name: a model_path of "cat" gives the prefix followed by
    /// "cat/cat".
    /// </summary>
    public string FullModelPath => $"{GameConstants.RESOURCE_PATH_PET}{model_path}/{model_path}";
}
