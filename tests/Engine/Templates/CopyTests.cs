namespace Grimhold.Tests;

public sealed class CopyTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly Widget _template = SceneObject.Template("Widget").Add<Widget>();
    private readonly Lamp _lamp;

    public CopyTests() => _lamp = _template.Lamp = _template.Object.AddChild("Lamp", Vector3.Up, false).Add<Lamp>();

    public void Dispose() => _stage.Dispose();

    [Fact]
    public void A_copy_has_its_own_parts_lists_and_records_and_shares_the_rest()
    {
        var outsider = new SceneObject("Outsider").Add<Lamp>();
        _template.Slots = [new Slot { Lamp = _lamp, Prices = [1, 2] }, new Slot { Lamp = outsider }];
        _template.Pair = (_lamp.Transform, 3);
        _template.Table = new Table();
        _template.Uses = 5;

        var copy = _template.Copy();
        copy.Slots[0].Prices[0] = 9;

        Assert.Equal("Widget/Lamp", copy.Lamp.Object.Path);
        Assert.Same(copy.Object, copy.Lamp.Object.Parent);
        Assert.Equal(Vector3.Up, copy.Lamp.Transform.LocalPosition);
        Assert.False(copy.Lamp.Object.IsActiveSelf);
        Assert.Equal([copy.Lamp, outsider], copy.Slots.Select(slot => slot.Lamp));
        Assert.Equal((copy.Lamp.Transform, 3), copy.Pair);
        Assert.Equal([1, 2], _template.Slots[0].Prices);
        Assert.Same(_template.Table, copy.Table);
        Assert.Equal(0, copy.Uses);
        Assert.Equal((false, true), (_template.HasWoken, copy.HasWoken));
    }

    [Fact]
    public void A_copy_keeps_the_wiring_inside_itself_and_no_listener()
    {
        var heard = 0;
        _template.OnPressed.Wire(_lamp, (lamp, level) => lamp.Level = level);
        var living = _template.Copy();
        living.OnPressed.Add(_ => heard++);

        var copy = living.Copy();
        copy.OnPressed.Invoke(7);

        Assert.Equal((0, 0, 7, 0), (_lamp.Level, living.Lamp.Level, copy.Lamp.Level, heard));
    }

    [Fact]
    public void Listeners_come_before_wires_and_changes_during_a_call_are_safe()
    {
        var heard = new List<string>();
        var pressed = _template.OnPressed;
        IDisposable? leaver = null;
        pressed.Wire(heard, list => list.Add("wire"));
        pressed.Add(_ =>
        {
            leaver!.Dispose();
            pressed.Add(_ => heard.Add("late"));
            throw new IOException();
        });
        leaver = pressed.Add(_ => heard.Add("left"));
        pressed.Add(_ => heard.Add("listener"));
        _stage.ExpectError("OnPressed of Widget (Widget)");

        pressed.Invoke(0);

        Assert.Equal(["listener", "wire"], heard);
    }

    [Fact]
    public void A_wire_to_nothing_and_a_call_that_captures_are_refused_with_both_names()
    {
        Lamp? lostLamp = null;
        var pressed = _template.OnPressed;

        var missing = Assert.Throws<InvalidOperationException>(() => pressed.Wire(lostLamp, l => l.Level++));
        var capture = Assert.Throws<InvalidOperationException>(() => pressed.Wire(_lamp, _ => _lamp.Level++));

        Assert.Matches("OnPressed of Widget.*lostLamp", missing.Message);
        Assert.Matches("OnPressed of Widget.*_lamp.*captures", capture.Message);
    }

    [Fact]
    public void A_callback_event_whose_only_target_is_destroyed_is_done_at_once()
    {
        var done = false;
        var lamp = new SceneObject("Lamp").Add<Lamp>();
        var asked = new CallbackEvent();
        asked.Wire(lamp, l => l.Level++);
        lamp.Object.Destroy();

        asked.Invoke(() => done = true);

        Assert.Equal((true, 0), (done, lamp.Level));
    }

    [Fact]
    public void Copying_a_component_answers_its_own_counterpart_even_if_that_is_gone_at_once()
    {
        var second = _template.Object.Add<Widget>();
        second.Pair = (null, 2);
        var ruin = new SceneObject("Ruin");
        ruin.Destroy();

        Assert.Equal(2, second.Copy().Pair.Count);
        Assert.Equal(2, second.Copy(Vector3.One, Quaternion.Identity).Pair.Count);
        Assert.Equal(2, new Container().Copy(second).Pair.Count);
        Assert.False(second.Copy(ruin).IsAlive());
    }

    [Fact]
    public void A_wire_that_is_taken_out_during_a_call_is_skipped()
    {
        Action<Lamp> brighten = static lamp => lamp.Level++;
        _template.OnPressed.Wire(_lamp, brighten);
        _template.OnPressed.Add(_ => _template.OnPressed.Unwire(_lamp, brighten));

        _template.OnPressed.Invoke(1);

        Assert.Equal(0, _lamp.Level);
    }

    [Theory]
    [InlineData("Faulty", "OnPressed of Widget (Widget) is wired to 'lostLamp', which is missing")]
    [InlineData("Misspelt", "No Widget 'Misspelt'")]
    public void A_template_that_cannot_be_had_is_named_in_the_log_and_the_frame_goes_on(string key, string line)
    {
        Lamp? lostLamp = null;
        Assets.Register("Faulty", () =>
        {
            _template.OnPressed.Wire(lostLamp, lamp => lamp.Level++);
            return _template;
        });
        var diary = new List<string>();
        new SceneObject("Spawner").Add(new Diarist([]) { At = "Started", Do = _ => Assets.Get<Widget>(key).Copy() });
        new SceneObject("other").Add(new Diarist(diary));
        _stage.ExpectError(line);

        _stage.Step();

        Assert.EndsWith("[Spawner (Diarist)]", Assert.Single(_stage.Lines).Text);
        Assert.Equal("other.Update", diary[^1]);
    }

    private sealed class Table : DataAsset;

    private sealed class Slot
    {
        public Lamp? Lamp;
        public int[] Prices = [];
    }

    private sealed class Lamp : SceneComponent
    {
        public int Level;
    }

    private sealed class Widget : SceneComponent
    {
        [Authored] public readonly WiredEvent<int> OnPressed = new();
        [Authored] public Lamp Lamp = null!;
        [Authored] public (Transform? Place, int Count) Pair;
        [Authored] public Table? Table;
        public int Uses;
        public bool HasWoken;

        [Authored] public List<Slot> Slots { get; set; } = [];

        protected override void OnWake() => HasWoken = true;
    }
}
