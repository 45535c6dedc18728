/*
 * Checks the dependency container: binding, resolving, member and constructor injection, nesting,
 * and the life cycle of services. The constructor binds the _calls list as an instance, and the
 * small trades declared at the end receive it and log their creation, start, ticks and end.
 * Comparing that log therefore proves both the order and the number of hook calls. Nothing ticks
 * by itself; tests that need the loop start a Stage and step it.
 */
namespace Grimhold.Tests;

public sealed class ContainerTests
{
    private readonly List<string> _calls = [];
    private readonly Container _container = new();

    public ContainerTests() => _container.Bind<List<string>>().FromInstance(_calls);

    [Fact]
    public void Services_are_created_then_started_in_binding_order_and_disposed_in_reverse()
    {
        using var stage = Stage.Start();
        // Smith is bound only as itself and Baker only under its interfaces, yet both must get
        // their hooks.
        _container.Bind<Smith>();
        _container.Bind<Baker>().AsInterfaces();

        _container.Start();
        stage.Step();
        _container.Dispose();
        // This step after disposal would add further ticks to the log if the services were still
        // registered with the loop.
        stage.Step();

        Assert.Equal("new Smith, new Baker, start Smith, start Baker, tick Smith, tick Baker, end Baker, end Smith",
            string.Join(", ", _calls));
        Assert.False(_container.TryResolve<Smith>(out _));
    }

    [Fact]
    public void A_binding_is_one_instance_under_all_its_types_and_lists_begin_with_the_own_container()
    {
        _container.Bind<Smith>().AsSelfAndInterfaces();
        var below = new Container(_container);
        below.Bind<Baker>().AsSelfAndInterfaces();

        // Resolving from both containers first fixes the instances; the lists must then hold these
        // same objects, the lower container's first.
        ITrade[] expected = [below.Resolve<Baker>(), _container.Resolve<Smith>()];

        Assert.Equal(expected, below.ResolveAll<ITrade>(includeAbove: true));
        Assert.Equal(expected, below.Create<Market>().All);
        // Local = true stops the search at the own container, which leaves Baker alone.
        Assert.Equal(expected[..1], below.Create<Market>().Local);
        // An unbound type yields an empty list, not an error. It also shows that Create does not
        // bind what it makes.
        Assert.Empty(below.ResolveAll<Market>(includeAbove: true));
    }

    [Fact]
    public void Fields_properties_and_methods_are_filled_with_ids_options_and_given_arguments()
    {
        _container.Bind<int>().FromInstance(7).WithId("stalls");
        _container.Bind<Smith>();

        // The string is matched to the constructor parameter, while the rest comes from the
        // bindings. The number is a private field of the base class, so injection must reach up
        // the hierarchy too.
        var square = _container.Create<Square>("Old Square");

        Assert.Equal(("Old Square", 7), (square.Name, square.Stalls));
        Assert.Null(square.Baker);
        Assert.Same(_container.Resolve<Smith>(), square.Smith);
        // Being the last entry with the 7 already in it, this shows that Open is called after the
        // fields are filled.
        Assert.Equal("Old Square has 7 stalls", _calls[^1]);
    }

    [Fact]
    public void Services_may_need_each_other_through_members_but_a_circle_of_constructors_is_named()
    {
        _container.Bind<Hen>();
        _container.Bind<Egg>();
        _container.Bind<Lock>();
        _container.Bind<Latch>();

        var hen = _container.Resolve<Hen>();

        // Hen exists before its members are filled, so Egg can be given the unfinished Hen. Lock
        // and Latch want each other in their constructors, where neither can come first.
        Assert.Same(hen, hen.Egg.Hen);
        Assert.Contains(
            "Lock -> Latch -> Lock", Assert.Throws<InjectionException>(() => _container.Resolve<Lock>()).Message);
    }

    [Fact]
    public void A_missing_or_ambiguous_binding_is_an_error_that_names_the_types()
    {
        _container.Bind<Hen>();
        _container.Bind<ITrade>().To<Smith>();
        _container.Bind<ITrade>().To<Baker>();

        Assert.Contains(
            "Egg, which Hen needs", Assert.Throws<InjectionException>(() => _container.Resolve<Hen>()).Message);
        // A second attempt must fail as well: the first may not leave a half-filled Hen behind as
        // a finished service.
        Assert.Throws<InjectionException>(() => _container.Resolve<Hen>());
        Assert.Contains("Smith, Baker", Assert.Throws<InjectionException>(() => _container.Resolve<ITrade>()).Message);
    }

    [Fact]
    public void A_later_binding_can_yield_to_an_earlier_one_or_replace_it()
    {
        _container.Bind<ITrade>().To<Smith>();
        _container.Bind<ITrade>().To<Baker>().UnlessBound();
        Assert.IsType<Smith>(_container.Resolve<ITrade>());

        // Replace wins even though Smith has already been resolved under this type.
        _container.Bind<ITrade>().To<Baker>().Replace();
        Assert.IsType<Baker>(_container.Resolve<ITrade>());
    }

    [Fact]
    public void A_sub_container_hides_its_other_services_and_runs_each_hook_once()
    {
        using var stage = Stage.Start();
        // Smith is known to the outer and the inner container, so its hooks could run twice; the
        // log must show each once. Baker runs too, but cannot be found from outside. Without a
        // step there are no ticks.
        _container.BindService<Smith>().FromSubContainer(inner =>
        {
            inner.Bind<Smith>().AsSelfAndInterfaces();
            inner.Bind<Baker>();
        });

        _container.Start();
        Assert.False(_container.Has<Baker>());
        _container.Dispose();

        Assert.Equal("new Smith, new Baker, start Smith, start Baker, end Baker, end Smith", string.Join(", ", _calls));
    }

    private interface ITrade;

    private abstract class Trade : ITrade, IInitializable, ITickable, IDisposable
    {
        private readonly List<string> _calls;

        /// <summary>
        /// GetType gives the derived class, so Smith and Baker log under their own names without
        /// code of their own.
        /// </summary>
        protected Trade(List<string> calls) => (_calls = calls).Add($"new {GetType().Name}");

        public void Initialize() => _calls.Add($"start {GetType().Name}");

        public void Tick() => _calls.Add($"tick {GetType().Name}");

        public void Dispose() => _calls.Add($"end {GetType().Name}");
    }

    private sealed class Smith(List<string> calls) : Trade(calls);

    private sealed class Baker(List<string> calls) : Trade(calls);

    private sealed record Market(ITrade[] All, [Inject(Local = true)] IReadOnlyList<ITrade> Local);

    private class Place
    {
        [Inject(Id = "stalls")] private readonly int _stalls = 0;

        public int Stalls => _stalls;
    }

    private sealed class Square(string name) : Place
    {
        public string Name => name;

        /// <summary>
        /// Without a setter, this can only be filled through its backing field.
        /// </summary>
        [Inject] public Smith Smith { get; } = null!;

        [Inject(Optional = true)] public Baker? Baker { get; private set; }

        [Inject]
        private void Open(List<string> calls) => calls.Add($"{name} has {Stalls} stalls");
    }

    private sealed class Hen
    {
        [Inject] public readonly Egg Egg = null!;
    }

    private sealed class Egg
    {
        [Inject] public readonly Hen Hen = null!;
    }

    private sealed record Lock(Latch Latch);

    private sealed record Latch(Lock Lock);
}
