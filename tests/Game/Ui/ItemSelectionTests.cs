/*
 * Tests a selection panel and the registry that makes one view per id. The panel gets a template
 * and a list of ids, views report clicks to it, and it answers with selection events and by
 * setting each view's state. Events are gathered as "+id" and "-id" in one list, so their order is
 * checked too.
 */
using UI.GenericItemSelection;

namespace Grimhold.Tests;

public sealed class ItemSelectionTests : IDisposable
{
    private readonly Stage _stage = Stage.Start();
    private readonly List<string> _events = [];

    public void Dispose() => _stage.Dispose();

    /// <summary>
    /// With a single selection, clicking B first releases A, and clicking B again leaves nothing
    /// selected. With many, A and B are held together until the second click on A removes it alone.
    /// </summary>
    [Theory]
    [InlineData(false, "ABB", "+A -A +B -B", "")]
    [InlineData(true, "ABA", "+A +B -A", "B")]
    public void A_click_toggles_an_item_or_moves_the_selection(bool many, string clicks, string events, string lit)
    {
        var panel = AddPanel(many);
        var views = panel.FindAllBelow<View>();

        // Single also proves that the repeated id A made only one view, as it throws on two.
        foreach (var id in clicks) views.Single(view => view.Id == $"{id}").Click();

        Assert.Equal(events, string.Join(' ', _events));
        Assert.Equal(lit, string.Concat(views.Where(view => view.IsSelected).Select(view => view.Id)));
    }

    [Fact]
    public void Absent_and_repeated_ids_are_harmless_and_a_removed_item_leaves_the_selection()
    {
        var panel = AddPanel(many: false);

        // The calls run in this order. Selecting A again still returns true but raises no event,
        // while an absent id and an item that is not selected return false.
        bool[] results = [panel.Select("Z"), panel.Select("A"), panel.Select("A"), panel.UnSelect("B")];
        Assert.Equal([false, true, true, false], results);
        panel.RemoveItem("A");
        // The second removal finds nothing and must raise no second "-A".
        panel.RemoveItem("A");

        Assert.Equal(["+A", "-A"], _events);
        Assert.Equal("B", Assert.Single(panel.FindAllBelow<View>()).Id);
    }

    [Fact]
    public void A_registry_makes_one_view_for_each_id_and_takes_them_all_away()
    {
        var list = new SceneObject("List");
        var registry = new ItemRegistry<View>(
            Template(), list, ["A", "B", "A"], Scenes.Active.Container, id => _events.Add($"+{id}"),
            id => _events.Add($"-{id}"));
        Assert.Equal(2, list.ChildCount);

        registry.Dispose();

        // No frame passes after Dispose, so the children must be gone at once; the removal
        // callbacks come in the order of creation.
        Assert.Equal(("+A +B -A -B", 0), (string.Join(' ', _events), list.ChildCount));
    }

    private static View Template() => SceneObject.Template("View").Add<View>();

    private ItemSelectionPanel AddPanel(bool many)
    {
        var list = new SceneObject("List");
        var panel = list.Add(new ItemSelectionPanel { itemContainer = list });
        // Handlers are attached before Initialize, so an event raised during it would show up in
        // the expected lists.
        panel.OnSelected += id => _events.Add($"+{id}");
        panel.OnUnSelected += id => _events.Add($"-{id}");
        panel.Initialize(new(Template(), ["A", "B", "A"], many));
        return panel;
    }

    /// <summary>
    /// Keeps only what it is told and passes itself on when clicked, so each selection decision is
    /// left to the panel.
    /// </summary>
    private sealed class View : SceneComponent, IItemView
    {
        public event Action<IItemView>? OnClicked;

        public string Id { get; private set; } = "";

        public bool IsSelected { get; private set; }

        public void Click() => OnClicked?.Invoke(this);

        public void Initialize(string id) => Id = id;

        public void SetSelectionState(bool isSelected) => IsSelected = isSelected;
    }
}
