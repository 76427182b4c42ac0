/*
 * Registers sample content for dialogs, menus and small parts that show little or nothing without
 * data. Samples given with a path create the window themselves, and WindowPreview calls them
 * instead of placing the stored window. Samples given with a type fill that component wherever it
 * occurs in the window shown. Register itself only stores callbacks; they run after the preview
 * has loaded the tables, so they can look up items and skills.
 */
using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for dialogs and small parts of the interface in the window preview.</summary>
static class DialogSamples
{
    /// <summary>
    /// Numbers of two rows in the skill table. Both must exist there, because the lookups below do
    /// not check for null.
    /// </summary>
    const int Spark = 4, DeepBreath = 111;

    [ModuleInitializer]
    internal static void Register()
    {
        // The path must equal the one under which the window is opened, and each path can be
        // registered only once, since a duplicate key makes the dictionary throw.
        WindowPreview.AddSample("GELM/Common/ItemIcon", () =>
        {
            // An icon has no window of its own, so the sample has to name the layer that holds it.
            var icon = ItemIcon.Create(CanvasManager.instance.GetLayer(CanvasManager.Layer.Dialog));
            icon.SetItemInfo(Item(LeafBlade));
            return icon;
        });
        WindowPreview.AddSample("GELM/Common/MenuWindowBase", () =>
        {
            // The sample has no use for the menu's callback, so an empty one is passed.
            var menu = MenuWindowBase.Create("What can I do for you?", default, () => { });
            foreach (var choice in (string[])["Talk", "Buy", "Sell", "Weave a kite", "Ask for the way"])
                menu.AddButton(choice);
            return menu;
        });
        WindowPreview.AddSample("GELM/Dialog/ItemChangeOkDialog",
            () => ItemChangeOkDialog.Create(null, "It worked", "The loom has woven its power anew.", Owned(LeafBlade), Owned(StrawHat)));
        WindowPreview.AddSample("GELM/Dialog/ItemChangeYesNoDialog",
            () => ItemChangeYesNoDialog.Create(null, "Weave it anew?", "This cannot be undone.", Owned(LeafBlade), Owned(StrawHat)));
        WindowPreview.AddSample("GELM/Dialog/OkDialogWithItem", () =>
        {
            var dialog = OkDialogWithItem.Create(null, "You received", "It is in your bag.");
            // This dialog takes the icon path, name and amount separately, so path and name must
            // be read from the same item.
            dialog.SetItem(Item(StrawHat).iconPath, Item(StrawHat).jpName, 12);
            return dialog;
        });
        WindowPreview.AddSample("GELM/Dialog/SelectValueDialog",
            () => SelectValueDialog.Create(null, "Report a player", "What happened?", ["Insults in the chat", "Cheating", "Something else"]));
        WindowPreview.AddSample("GELM/Dialog/SkillChangeYesNoDialog", () =>
        {
            var dialog = SkillChangeYesNoDialog.Create(null, "Replace this skill?", "The button will use the new one.", "Yes", "No");
            dialog.SetBeforeItem(GlobalResources.instance.skillItemData.Find(Spark)!);
            dialog.SetAfterItem(GlobalResources.instance.skillItemData.Find(DeepBreath)!);
            return dialog;
        });
        // The texts go through a static method, so the shared instance is returned afterwards. The
        // preview needs an object that it can fill and destroy before it shows the window again.
        WindowPreview.AddSample("GELM/InformTextWindow/InformTextWindow", () =>
        {
            InformTextWindow.ShowText("Your kite has arrived in Low Loom.");
            // The colour tag shows how a line with markup looks next to a plain one.
            InformTextWindow.ShowText("<color=yellow>You have learned Leaf sweep.</color>");
            return InformTextWindow.instance;
        });
        WindowPreview.AddSample<PagedMessageWindow>(talk => talk.SetMessageInfo(
            "<Image/quay><model=npc/m_smt_0001/m_smt_0001;anchor=left>The wind tore our watch banner in the night, and every ball of wool on this island "
            + "has grown legs. Bring me twelve, and I will put a new edge on that crook of yours.", "Bram, loom smith", null));
        // Mirel has the same number and level here as in ProfileSample, so the previews agree
        // about the player.
        WindowPreview.AddSample<PlayerSelectWindow>(players => players.SetList(
            [new("Mirel", 1204, 42, "Threadmage", "Online"), new("Torvan", 311, 27, "Blade", "Channel 3"), new("Suli", 98, 12, "Skyarcher", "Offline")]));
        WindowPreview.AddSample<ParameterListView>(values => Fill(values.GetGroup()));
    }

    /// <summary>
    /// Puts labels and values into two pages of the same block. Each pass adds one cell to both, so
    /// the fourth label, "Critical hits", belongs to the fourth value, "12 %". Adding a cell to
    /// only one page would shift the pairs after it.
    /// </summary>
    static void Fill(ParameterListCellGroup group)
    {
        group.SetHeaderText("Strength");
        var block = group.GetBlock();
        var names = block.GetPage();
        var values = block.GetPage();
        foreach (var (name, value) in new[] { ("Attack", "1,204"), ("Magic attack", "311"), ("Defence", "980"), ("Critical hits", "12 %") })
        {
            names.GetCell().SetLabelText(name);
            values.GetCell().SetValueText(value);
        }
    }
}
