namespace Grimhold.Base;

/// <summary>What the player can build: a strip of cards, and a button for each category that scrolls to it.</summary>
public sealed class ObjectMenuScreen : UIScreen<ObjectMenuScreenProperties>, IObjectMenuScreen
{
    private const float ScrollSeconds = 0.2f;

    [Authored] public Rect objectLayout = null!;
    [Authored] public Rect categoryLayout = null!;
    [Authored] public ScrollView objectLayoutScrollRect = null!;
    [Authored] public ObjectCategoryButton categoryPrefab = null!;
    [Authored] public Rect categoryContainerPrefab = null!;
    [Authored] public ObjectPreviewView objectPreviewPrefab = null!;

    /// <summary>Shown while an object is chosen.</summary>
    [Authored] public Button removeButton = null!;

    private readonly OrderedDictionary<string, ObjectPreviewView> _cards = [];
    private readonly List<Category> _categories = [];
    private ObjectPreviewView? _selectedCard;
    private Category? _activeCategory;
    private Tween? _scrolling;

    public event Action<string?>? OnSelectionChanged;

    public Rect ObjectLayout => objectLayout;

    public Rect CategoryLayout => categoryLayout;

    public void SetSelection(string? id)
    {
        _selectedCard?.SetSelectionState(false);
        _selectedCard = id is null ? null : _cards.GetValueOrDefault(id);
        removeButton.Object.SetActive(_selectedCard is not null);
        if (_selectedCard is not null)
        {
            _selectedCard.SetSelectionState(true);
            Activate(_categories.Find(category => category.Container.Object == _selectedCard.Object.Parent)!);
            ScrollTo(PlaceOf(_selectedCard));
        }

        OnSelectionChanged?.Invoke(_selectedCard?.ObjectId);
    }

    public void ResetSelection() => SetSelection(null);

    public void AddSelection(ObjectPreviewBundle bundle)
    {
        if (_cards.ContainsKey(bundle.ObjectId)) return;

        var category = _categories.Find(known => known.Button.CategoryName == bundle.ObjectCategory)
            ?? AddCategory(bundle.ObjectCategory);
        var card = _cards[bundle.ObjectId] = Create(objectPreviewPrefab, category.Container);
        card.Initialize(bundle.ObjectId, bundle.ObjectName, bundle.ObjectPreview);
        card.OnClicked += OnCardTapped;
        card.OnDragged += OnCardTapped;
    }

    protected override void OnCreated()
    {
        removeButton.OnClick.Add(ResetSelection);
        objectLayoutScrollRect.OnScrolled.Add(OnScrolled);
    }

    protected override void OnOpening()
    {
        if (Properties is null)
        {
            UI_Close();
            return;
        }

        removeButton.Object.SetActive(false);
        foreach (var bundle in Properties.ObjectData) AddSelection(bundle);
        objectLayoutScrollRect.HorizontalPosition = 0;
    }

    protected override void OnClosed()
    {
        foreach (var (button, container) in _categories)
        {
            button.Object.Destroy();
            container.Object.Destroy();
        }

        _scrolling?.Stop();
        _categories.Clear();
        _cards.Clear();

        // The properties hold the container of a base, which this screen outlives.
        (_selectedCard, _activeCategory, Properties) = (null, null, null!);
    }

    private Category AddCategory(string name)
    {
        var category =
            new Category(Create(categoryPrefab, categoryLayout), Create(categoryContainerPrefab, objectLayout));
        category.Button.Initialize(name, _ =>
        {
            Activate(category);
            ScrollTo(RangeOf(category).Start);
        });
        category.Button.SetSelectionState(false);

        _categories.Add(category);
        if (_activeCategory is null) Activate(category);
        return category;
    }

    private T Create<T>(T template, Rect parent) where T : SceneComponent =>
        Properties.Container!.Copy(template, parent.Object, active: true);

    private void OnCardTapped(ObjectPreviewView card)
    {
        // The second click of a double click must not put back what the first has taken.
        if (card == _selectedCard && SecondTap.Refuse()) return;

        SetSelection(card == _selectedCard ? null : card.ObjectId);
        SecondTap.Expect();
    }

    private void OnScrolled(Vector2 position)
    {
        // On its way to a chosen card or category, the strip passes others.
        if (_scrolling is { IsRunning: true }) return;

        foreach (var category in _categories)
        {
            var (start, end) = RangeOf(category);
            if (start <= position.X && position.X < end) Activate(category);
        }
    }

    private void Activate(Category category)
    {
        _activeCategory?.Button.SetSelectionState(false);
        _activeCategory = category;
        category.Button.SetSelectionState(true);
    }

    /// <summary>The scroll position of a card: evenly spaced from 0 for the first to 1 for the last.</summary>
    private float PlaceOf(ObjectPreviewView card) =>
        objectLayout.FindAllBelow<ObjectPreviewView>().IndexOf(card) / (float)Math.Max(_cards.Count - 1, 1);

    /// <summary>The scroll positions between which a category's cards pass the window's left edge.</summary>
    private (float Start, float End) RangeOf(Category category)
    {
        var (strip, cards) = (objectLayoutScrollRect.Content.ScreenBox, category.Container.ScreenBox);
        var way = MathF.Max(objectLayoutScrollRect.Range.X * Canvas.Scale, 1);
        return (Mathf.Clamp01((cards.Min.X - strip.Min.X) / way), Mathf.Clamp01((cards.Max.X - strip.Min.X) / way));
    }

    private void ScrollTo(float place)
    {
        var scroll = objectLayoutScrollRect;
        scroll.StopMovement();
        _scrolling?.Stop();

        // The scroll view reports a move one frame late, hence the short wait at the end.
        _scrolling = new Sequence()
            .Append(Tween.Number(scroll.HorizontalPosition, place, ScrollSeconds, at => scroll.HorizontalPosition = at))
            .Interval(0.1f).InRealTime().EndWith(this);
    }

    private sealed record Category(ObjectCategoryButton Button, Rect Container);
}
