/// <summary>
/// Creates a few clothes whose models have only three vertices each. Their skin parts are red, which marks them for the character's skin
/// colour.
/// </summary>
public sealed class Wardrobe : IDisposable
{
    /// <summary>
    /// Sword to Ring must stay consecutive, because the constructor loops from one to the other to
    /// write their models. The number also sets the mesh size: Shield is 3 and gets 9 corners.
    /// </summary>
    public const int Sword = 1, Bow = 2, Shield = 3, Coat = 4, Boots = 5, Cap = 6, Gown = 7, Suit = 8, Ring = 9, Spare = GameConstants.DEFAULT_RIGHT_WEAPON_NO;

    /// <summary>
    /// The second value is the index of the parent bone: -1 marks Hips as the root, and 0 hangs the
    /// others below it.
    /// </summary>
    static readonly Skeleton Bones = new(
        new Bone("Hips", -1, new(0, 1, 0)), new Bone("Head", 0, new(0, 1.5f, 0)),
        new Bone("RightWeapon", 0, new(0.5f, 1, 0)), new Bone("LeftWeapon", 0, new(-0.5f, 1, 0)));

    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;
    /// <summary>
    /// Field initializers run before the constructor body, so this holds the folder from before the
    /// redirection and Dispose can restore it.
    /// </summary>
    readonly string _programFolder = ProgramFiles.Folder;

    public Wardrobe()
    {
        ProgramFiles.Folder = Path.Combine(_folder, "program");
        // Dropping the shared instance keeps one from an earlier test out of this one.
        AssetBundleManager.instance = null;
        GlobalResources.instance.itemData.Fill(
            Item(Sword, ItemElement.NewItemKind.WEAPON, ItemElement.NewItemSubKind.SWORD, hands: 1),
            Item(Spare, ItemElement.NewItemKind.WEAPON, ItemElement.NewItemSubKind.SWORD, hands: 1),
            Item(Bow, ItemElement.NewItemKind.WEAPON, ItemElement.NewItemSubKind.TWO_HAND_BOW, hands: 2),
            Item(Shield, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.SHIELD, hands: 1),
            Item(Coat, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.TOP_BODY),
            Item(Boots, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.UNDER_BODY),
            Item(Cap, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.HEAD),
            Item(Gown, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.TOP_BODY, ItemElement.EquipGender.WOMAN),
            Item(Suit, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.COMPOSITE_HEAD_TOP_UNDER),
            Item(Ring, ItemElement.NewItemKind.ARMOR, ItemElement.NewItemSubKind.ACCESSORY));
        var woman = new JobExampleAvatarElement { jobId = 1, avatarDisplay = { sex_no = 1, bottoms_id_org = Boots } };
        GlobalResources.instance.jobExampleAvatarData.Fill(woman);
        // Without corners the file gets a skeleton and a motion but no mesh.
        Model("avatar/base/cm_0001_base", corners: 0);
        Model("pet/lint/lint", corners: 3);
        for (var item = Sword; item <= Ring; item++)
            Model($"item/{item}", corners: 3 * item);
    }

    public void AddPicture(string path) => Picture.Save(Path.Combine(_folder, "assets", path + ".png"), [1, 2, 3, 4], 2, 2);

    public void Dispose()
    {
        // The old folder is restored before the temporary one is deleted, so the setting does not
        // point to a missing folder.
        ProgramFiles.Folder = _programFolder;
        AssetBundleManager.instance = null;
        GlobalResources.instance.itemData.Clear();
        GlobalResources.instance.jobExampleAvatarData.Clear();
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// One hand makes an item dualEquip. Two hands, as for the bow, or the default 0 leave it
    /// false.
    /// </summary>
    static ItemElement Item(int no, ItemElement.NewItemKind kind, ItemElement.NewItemSubKind subKind, ItemElement.EquipGender gender = 0, int hands = 0) =>
        new() { itemNo = no, itemKind = kind, itemsubKind = subKind, gender = gender, dualEquip = hands == 1, modelPath = $"item/{no}", isFaceDisp = true };

    void Model(string path, int corners)
    {
        var skin = MeshVertex.Pack(MeshTints.Skin(0));
        // Corners fill rows of three, so corner 4 lies at 1, 1. The pet's three corners form a
        // single row that is 2 wide and has no height.
        var vertices = Enumerable.Range(0, corners).Select(i => new MeshVertex(new(i % 3, i / 3, 0), Vector3.UnitZ, skin)).ToArray();
        var mesh = new Mesh("body", vertices, [.. Enumerable.Range(0, corners)]) { Skeleton = Bones };
        var file = Path.Combine(_folder, "assets", path + ".model");
        // File.Create does not create missing folders, so they have to exist before the writer
        // opens the file.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var writer = new BinaryWriter(System.IO.File.Create(file));
        // The model is named by the part after the last slash, so item/4 is stored as 4.
        new Model(path[(path.LastIndexOf('/') + 1)..])
        {
            Skeleton = Bones, Meshes = corners > 0 ? [mesh] : [], Motions = [new("cm_standby", 1, WrapMode.Loop)],
        }.Write(writer);
    }
}
