/*
 * Lists monsters as toggle bars and shows the chosen one as a model or as a list of its drops.
 * SetInfo builds the bars and turns on the first; choosing a bar runs Show, which fills the texts
 * and starts the model together. The switch button therefore only flips previewEnable, which
 * changes what is visible and loads nothing.
 */
using GELM.Preview;
using static StringTable.TableData;

/// <summary>A list of monsters, with the model or the drops of the chosen one.</summary>
public sealed class MobBookDetailContentView : FrameContentViewAbstract
{
    [Bound] ScrollView _barScrollView = null!;
    [Bound] Button _descSwitchButton = null!;
    [Bound] Text _descSwitchButtonText = null!;
    [Bound] SceneObject _previewRootObj = null!, _dropItemRootObj = null!, _baseObj = null!;
    [Bound] Text _mobNameText = null!, _dropItemText = null!, _emptyText = null!;
    [Bound] ModelViewer _modelViewer = null!;

    /// <summary>Whether the monster's model is shown in place of its drops.</summary>
    public bool previewEnable
    {
        get => _previewRootObj.Active;
        set
        {
            _previewRootObj.Active = value;
            _dropItemRootObj.Active = !value;
            // The button names what a press would bring up: the drop list while the model is
            // shown, and the other way round.
            _descSwitchButtonText.Value = StringTable.GetStringTable(value ? MonsterCollectBookDropList : MonsterCollectBookUI11);
        }
    }

    /// <summary>
    /// Expects an empty scroll list, because bars are added to whatever it already holds.
    /// </summary>
    public void SetInfo(IReadOnlyList<MonsterElement> monsters)
    {
        _baseObj.Active = monsters.Count > 0;
        _emptyText.Object.Active = monsters.Count == 0;
        TextToggleBar? first = null;
        foreach (var monster in monsters)
        {
            var bar = UIUtil.CreateUI<TextToggleBar>(TextToggleBar.templatePath, _barScrollView.Content!.Object);
            bar.text.Value = $"{monster.monster_jname}\n<size=20>{GetMobInfo(monster)}</size>";
            bar.toggle.MakeChoice(_barScrollView, () => Show(monster), _descSwitchButton);
            first ??= bar;
        }
        // Turned on after all bars exist. Without monsters first is still null, and nothing is
        // chosen.
        first?.toggle.IsOn = true;
        // The setter also hides the drops and writes the button's text, so this completes the
        // starting state.
        previewEnable = true;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        _emptyText.Value = StringTable.GetStringTable(Common_Empty_Message);
        _descSwitchButton.OnClick.Add(() => previewEnable = !previewEnable);
    }

    // Most monsters have no element; then only the race is named.
    static string GetMobInfo(MonsterElement monster) => monster.GetRaceElement() is not { } race ? ""
        : CommonUtilBase.GetElementLevel1(monster.GetElementType()) == (int)ElementType.Unattributed1 ? race.name
        : StringTable.GetStringTable(MonsterCollectBookUI2, CommonUtilBase.GetElementTypeName(monster.GetElementType()), race.name);

    /// <summary>
    /// Drops whose item is unknown are skipped. Names are compared, not item numbers, so two drops
    /// with the same item name give one line.
    /// </summary>
    static string GetDropItemNames(int monsterNo) => string.Join('\n', GlobalResources.instance.monsterDropData.Find(monsterNo)
        .Select(drop => GlobalResources.instance.itemData.Find(drop.itemNo)?.jpName).OfType<string>().Distinct());

    void Show(MonsterElement monster)
    {
        _mobNameText.Value = monster.monster_jname;
        _dropItemText.Value = GetDropItemNames(monster.monster_no);
        // Name and drops are already set here, so a monster without a collection row still shows
        // them; only the model is not started.
        if (GlobalResources.instance.monsterCollectsData.Find(monster.monster_no) is not { } row)
            return;
        // The mesh name serves as both folder and asset name: a mesh "abc" is loaded from
        // "abc/abc" below the monster path.
        _modelViewer.PreviewStart(new PreviewStarterAssetBundle
        {
            previewSettingElement = row.GetPreviewElement(), resource_path = $"{GameConstants.RESOURCE_PATH_MOB}{row.mesh_name}/{row.mesh_name}",
        });
        _modelViewer.enablePreview = true;
    }
}
