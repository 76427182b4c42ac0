namespace Engine.Tests.Ui;

using Text = Engine.Text;

public class DropDownTests : UiTest
{
    readonly DropDown _choice;
    readonly List<int> _values = [];

    public DropDownTests()
    {
        _choice = Control<DropDown>("sort", 100, 20, 200, 40);
        _choice.CaptionText = Box("caption", 0, 0, 200, 40, _choice.Object).Add<Text>();
        _choice.CaptionText.IsHit = false;
        var list = Box("template", 0, -400, 200, 400, _choice.Object);
        list.Active = false;
        list.Add<Image>();
        var content = new SceneObject("content", new SceneObject("view", list, isUi: true), isUi: true);
        content.Parent!.Rect.Fill(10);
        content.Rect.Fill();
        content.Rect.Pivot = new(0.5f, 1);
        _choice.ItemTemplate = Control<Toggle>("item", 0, 0, 180, 40, content);
        Box("label", 0, 0, 180, 40, _choice.ItemTemplate.Object).Add<Text>().IsHit = false;
        _choice.Template = list;
        _choice.AddOptions(["Name", "Level", "Date"]);
        _choice.OnValueChanged.Add(_values.Add);
    }

    [Fact]
    public void DropDownOpensWithinScreenAndClosesAfterChoice()
    {
        Click(150, 40);
        Assert.True(_choice.IsOpen);
        Assert.Equal("Level", Events.FindHit(new(150, 130))?.Object.GetBelow<Text>()?.Value);
        Click(150, 130);
        Assert.Equal(("Level", false), (_choice.CaptionText!.Value, _choice.IsOpen));
        Assert.Equal([1], _values);
        Assert.Same(_choice.Object, Events.Selected);
    }

    [Fact]
    public void ClosingDropDownWithoutChoiceKeepsValue()
    {
        Click(150, 40);
        Click(1000, 500);
        Assert.False(_choice.IsOpen);
        _choice.Select();
        Tap(KeyCode.Return);
        Assert.True(_choice.IsOpen);
        Tap(KeyCode.Escape);
        Assert.False(_choice.IsOpen);
        Assert.Empty(_values);
        Tap(KeyCode.Return);
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.Return);
        Assert.Equal([1], _values);
    }

    [Fact]
    public void ArrowKeysStayInOpenDropDownList()
    {
        Control<Button>("behind", 400, 20, 200, 40);
        _choice.Select();
        Tap(KeyCode.Return);
        Tap(KeyCode.RightArrow);
        Tap(KeyCode.UpArrow);
        Tap(KeyCode.Escape);
        Assert.Equal((false, _choice.Object), (_choice.IsOpen, Events.Selected));
    }
}
