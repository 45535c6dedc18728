/*
 * Lets UICrawler press buttons on a small canvas and checks which ones it presses, in what order
 * and when it stops. A test lays out its buttons, calls StartCrawl and then runs the stage, since
 * presses happen only as stage time passes. The results are read from the buttons' own callbacks
 * or from the touch report.
 */
using Corvane.Utility.UICrawler;

namespace Grimhold.Tests;

public sealed class CrawlerTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom, so the stage exists before the canvas and the
    /// crawler are created; keep this order.
    /// </summary>
    private readonly Stage _stage = Stage.Start();
    private readonly Rect _canvas = new SceneObject("Root").AddCanvas("Canvas");
    private readonly UICrawler _crawler = new SceneObject("Crawler").Add<UICrawler>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void Ten_equal_buttons_are_each_pressed_once_before_any_twice_also_in_a_pause()
    {
        var pressed = new List<int>();
        // The buttons share one name, so the crawler can't use names to tell which it has already
        // pressed.
        foreach (var i in Enumerable.Range(0, 10))
            _canvas.AddElement("Same").At(Anchor.Bottom, 0, 150 * i).Add<Button>().OnClick.Add(() => pressed.Add(i));
        TimeManager.Pause(this);

        _crawler.StartCrawl();
        var seconds = _stage.RunUntil(() => pressed.Count == 30);

        // Thirty presses fall into three rounds of ten, and each round must hold ten different
        // buttons. At a quarter of a second per press that takes 7.5 seconds, although the game is
        // paused.
        Assert.All(pressed.Chunk(10), round => Assert.Equal(10, round.Distinct().Count()));
        Assert.Equal(7.5, seconds, 0.1);
    }

    [Theory]
    [InlineData("under a clear blocker", false)]
    [InlineData("while input is blocked", false)]
    [InlineData("in a locked group", false)]
    [InlineData("with an excluded name", false)]
    [InlineData("on the debug panel", false)]
    [InlineData("off the screen", false)]
    [InlineData("with only its corners on the screen", true)]
    [InlineData("under its own icon", true)]
    public void It_presses_what_a_player_could_press(string where, bool isPressed)
    {
        var button = _canvas.AddElement("Play").Add<Button>();
        // An invisible image in front still blocks a press, but an icon that is a child of the
        // button does not. The panel's name is given to the canvas's parent, so names higher up
        // count as well. At -60 from the left edge the button is out of reach; at -30 its corners
        // are enough.
        switch (where)
        {
            case "under a clear blocker":
                _canvas.AddElement("Blocker").Stretch().Add(new Image { Color = Color.Clear });
                break;
            case "while input is blocked": Input.Block(this); break;
            case "in a locked group": _canvas.Add(new Group { Interactable = false }); break;
            case "with an excluded name": button.Object.Name = "MyDAILYGift"; break;
            case "on the debug panel": _canvas.Object.Parent!.Name = nameof(Debug.DebugPanel); break;
            case "off the screen": button.Rect.On(Anchor.Left, -60); break;
            case "with only its corners on the screen": button.Rect.On(Anchor.Left, -30); break;
            case "under its own icon": button.Rect.AddElement("Icon").Stretch().Add<Image>(); break;
        }

        _crawler.StartCrawl();
        _stage.Run(2);

        Assert.Equal(isPressed, _crawler.GetTouchReport().Count > 0);
    }

    [Fact]
    public void An_error_line_lets_it_go_on_and_an_exception_stops_it_with_the_culprit_last_in_the_report()
    {
        var (presses, wasCrawling) = (0, true);
        _canvas.AddElement("Play").Add<Button>().OnClick.Add(() =>
        {
            if (++presses < 3) Log.Error("trouble ahead");
            else throw new IOException("real trouble");
        });
        // The state is read inside the event, which proves that the crawl has already ended when
        // listeners are called.
        _crawler.OnException += () => wasCrawling = _crawler.IsCrawling();
        _stage.ExpectError("trouble");

        _crawler.StartCrawl();
        _stage.Run(3);

        Assert.False(wasCrawling);
        Assert.Contains("real trouble", _crawler.ExceptionLog);
        // Two presses log an error and the third throws. The third is in the report too, so a
        // press has to be recorded before or despite its exception.
        Assert.Equal(3, _crawler.GetTouchReport().Count);
        Assert.Matches(@"^Root/Canvas/Play \d+$", Assert.Single(_crawler.GetTouchReport().Distinct()));

        _crawler.StartCrawl();
        // Checked before the stage runs again: starting anew clears the old report and the old
        // exception at once.
        Assert.Empty(_crawler.GetTouchReport());
        Assert.Null(_crawler.ExceptionLog);
    }
}
