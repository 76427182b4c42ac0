/*
 * Runs the restore window against a server that lists two deleted characters. Open creates the
 * window and lets it settle; a test then picks a character, confirms, and checks the request sent
 * and the result handed to the callback. The answers read _taken and _result only when a request
 * arrives, so a test sets these fields before it opens the window.
 */
using static ServerApiResult;

/// <summary>Deleted characters can be restored. The account in these tests has five character slots and two deleted characters.</summary>
public sealed class RestoreCharacterTests : HudTest
{
    const long Kite = 12;

    /// <summary>
    /// Collects each callback result, so comparing the whole list also shows that the callback ran
    /// exactly once.
    /// </summary>
    readonly List<bool> _closed = [];
    int _taken = 4;
    ServerApiResult _result = GAMEAPIRESULT_OK;

    public RestoreCharacterTests()
    {
        DeleteChrListResponse.DeleteCharacterInfo[] deleted = [new() { number = 3, name = "Wren", level = 7 }, new() { number = 5, name = "<b>Briar", level = 2 }];
        server.Answer<DeleteChrListRequest>(_ => new DeleteChrListResponse { characterMax = 5, characterEnableNum = _taken, characterInfo = deleted });
        server.Answer<DeleteChrResurrectionRequest>(_ => new DeleteChrResurrectionResponse { result = _result });
    }

    static RestoreCharacterContentView? Page => Scenes.FindComponent<RestoreCharacterContentView>();

    void Open(long item)
    {
        RestoreCharacterController.Create(_closed.Add, item, navi: null);
        Settle();
    }

    [Theory]
    [InlineData(GAMEAPIRESULT_OK)]
    [InlineData(GAMEAPIRESULT_FAIL)]
    public void SelectedDeletedCharacterIsRestored(ServerApiResult answer)
    {
        _result = answer;
        Open(Kite);
        Click(Scenes.FindComponents<RestoreCharacterBar>().Single(bar => bar.data.number == 5).button);
        Click(Page!.okButton);
        Settle();
        var request = Assert.Single(server.Received.OfType<DeleteChrResurrectionRequest>());
        Assert.Equal((5, Kite), (request.characterNo, request.itemUid));
        Answer<OkDialog>("button");
        // A dialog follows success and failure alike; only the callback value tells them apart.
        Assert.Equal([answer == GAMEAPIRESULT_OK], _closed);
        Assert.Null(Page);
    }

    [Fact]
    public void KeyboardRestoresSelectedCharacter()
    {
        Open(Kite);
        Scenes.FindComponents<RestoreCharacterBar>().Single(bar => bar.data.number == 3).button.Select();
        // Moves from character 3 to character 5. The first Return selects it and moves the focus
        // to the OK button, which the second Return presses.
        Tap(KeyCode.DownArrow);
        Tap(KeyCode.Return);
        Assert.Same(Page!.okButton.Object, EventSystem.Current!.Selected);
        Settle();
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal(5, Assert.Single(server.Received.OfType<DeleteChrResurrectionRequest>()).characterNo);
    }

    [Fact]
    public void FullCharacterListPreventsRestoringCharacter()
    {
        // All five slots are taken, so the window does not stay open and the callback gets false.
        _taken = 5;
        Open(Kite);
        Assert.Null(Page);
        Answer<OkDialog>("button");
        Assert.Equal([false], _closed);
    }

    [Fact]
    public void DeletedCharactersCanBeViewedWithoutRestoreItem()
    {
        _taken = 5;
        // Item 0 means viewing only: the list opens despite the full slots, but without an OK
        // button.
        Open(0);
        Assert.Equal(2, Scenes.FindComponents<RestoreCharacterBar>().Count(bar => bar.Object.ActiveInHierarchy));
        Assert.False(Page!.okButton.Object.ActiveInHierarchy);
    }
}
