/*
 * Turns bindings into instances when they are first asked for. A request goes through Find, which
 * searches from this container upwards, to InstanceOf, which runs the binding's source or
 * Construct. Parameters of the constructor come back through Supply as new requests, so
 * dependencies are built depth first. Bind only notes a description; EnterDescribed moves it into
 * the ordered list and the lookup by contract, so it has to run before either is read.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Reflection;

namespace Grimhold.Engine;

/// <summary>Holds services, one instance for each binding, and injects them as dependencies.</summary>
public sealed partial class Container(Container? parent = null) : IDisposable
{
    /// <summary>
    /// A stack shared by all containers, since a chain of constructors can cross from one to
    /// another. It serves to name the members of a circle.
    /// </summary>
    private static readonly List<Binding> Constructing = [];

    private readonly List<Binding> _bindings = [];
    /// <summary>
    /// A binding stands in one list for each of its contracts. Lists are never left empty, so
    /// finding one means that there is at least one binding.
    /// </summary>
    private readonly Dictionary<(Type Contract, object? Id), List<Binding>> _byContract = [];

    // A binding is described by a chain of calls, so it is entered only when the container is next used.
    private Binding? _described;

    public Container? Parent { get; } = parent;

    public Binder<T> Bind<T>() where T : notnull
    {
        // Enters the previous binding before its place in the field is taken; otherwise it would
        // be lost.
        EnterDescribed();
        return new Binder<T>(_described = new Binding(typeof(T)));
    }

    /// <summary>Short for the usual service: itself and its interfaces, created when the container starts.</summary>
    public Binder<T> BindService<T>() where T : class => Bind<T>().AsSelfAndInterfaces().Eager();

    /// <summary>Whether this container or one above it binds the type.</summary>
    public bool Has<T>(object? id = null) => Find(typeof(T), id, false, out _) is not null;

    public T Resolve<T>(object? id = null) => (T)Resolve(typeof(T), id);

    public object Resolve(Type type, object? id = null) =>
        TryResolve(type, id, false) ?? throw Missing(type, id, null);

    public bool TryResolve<T>([NotNullWhen(true)] out T? service, object? id = null)
    {
        // Only a missing binding gives false. Ambiguous bindings and failing constructors still
        // throw.
        var found = TryResolve(typeof(T), id, false);
        service = found is null ? default : (T)found;
        return found is not null;
    }

    /// <summary>Every service of the type in binding order: this container's, then those above if asked.</summary>
    public List<T> ResolveAll<T>(bool includeAbove = false) => [.. ResolveAll(typeof(T), includeAbove).Cast<T>()];

    public List<object> ResolveAll(Type type, bool includeAbove = false, object? id = null)
    {
        var services = new List<object>();
        for (var level = this; level is { IsDisposed: false }; level = includeAbove ? level.Parent : null)
        {
            level.EnterDescribed();
            if (!level._byContract.TryGetValue((type, id), out var bindings)) continue;

            // Copied, because creating an instance may bind more services under the same contract.
            foreach (var binding in bindings.ToArray()) services.Add(level.InstanceOf(binding));
        }

        return services;
    }

    /// <summary>Fills the marked members of an object, overwriting what they held.</summary>
    public void Inject(object target)
    {
        Injector.For(target.GetType()).Fill(target, this);
        (target as IInjectionListener)?.OnInjected();
    }

    /// <summary>
    /// Constructs and injects an object that is no service. Arguments go to parameters by their type.
    /// </summary>
    public T Create<T>(params object[] arguments) where T : class => (T)Create(typeof(T), arguments);

    public object Create(Type type, params object[] arguments)
    {
        // No binding remembers the object, so each call makes a new one and the container does not
        // dispose it.
        var created = Construct(type, [.. arguments]);
        Inject(created);
        return created;
    }

    /// <summary>A container below this one that starts with its own instances of the copied bindings.</summary>
    internal Container CreateFor(Scene scene)
    {
        EnterDescribed();
        var below = new Container(this) { Scene = scene };
        // Entered directly, as the copies are fully described already. Each starts without an
        // instance but keeps its source.
        foreach (var binding in _bindings.Where(b => b.CopiesToScenes)) below.Enter(binding.CopyWithoutInstance());
        return below;
    }

    internal object ResolveLocal(Type type) => TryResolve(type, null, true) ?? throw Missing(type, null, null);

    internal object? Supply(Dependency need)
    {
        // A binding of the collection type itself comes before a gathered list. A gathered list
        // may be empty, so a missing element type is no error.
        if (TryResolve(need.Type, need.Id, need.IsLocal) is { } service) return service;
        if (need.Element is { } element) return ListOf(need, element);
        return need.IsOptional ? need.Fallback : throw Missing(need.Type, need.Id, need.Owner);
    }

    private object? TryResolve(Type type, object? id, bool local)
    {
        if (IsDisposed) return null;
        // Decided before the bindings are searched, so whoever asks for a container gets the one
        // that was asked.
        if (type == typeof(Container)) return this;
        if (Find(type, id, local, out var owner) is not { } bindings) return null;
        // The owner creates it, not the container that was asked: a service bound above gets its
        // dependencies from there and cannot see bindings further down.
        if (bindings.Count == 1) return owner.InstanceOf(bindings[0]);

        throw new InjectionException($"{type.Name} is bound more than once: {NamesOf(bindings, ", ")}.");
    }

    private List<Binding>? Find(Type type, object? id, bool local, out Container owner)
    {
        // The nearest level that binds the contract hides those above, so only bindings of one
        // level can be ambiguous.
        for (var level = this; level is { IsDisposed: false }; level = local ? null : level.Parent)
        {
            level.EnterDescribed();
            owner = level;
            if (level._byContract.TryGetValue((type, id), out var bindings)) return bindings;
        }

        owner = this;
        return null;
    }

    private object InstanceOf(Binding binding)
    {
        if (binding.Instance is { } existing) return existing;
        if (binding.IsUnderConstruction)
        {
            // Skips what merely led into the circle: with X, A and B under construction, B asking
            // for A gives "A -> B -> A".
            var circle = Constructing.Skip(Constructing.IndexOf(binding)).Append(binding);
            throw new InjectionException($"Constructors need each other: {NamesOf(circle, " -> ")}.");
        }

        binding.IsUnderConstruction = true;
        Constructing.Add(binding);
        try
        {
            // Stored before its members are injected, so that two services can need each other through members.
            binding.Instance = binding.Source?.Invoke(this) ?? Construct(binding.Concrete, []);
            // Borrowed instances are left as their source supplied them.
            if (!binding.IsBorrowed) Inject(binding.Instance);
            return binding.Instance;
        }
        catch
        {
            // An instance whose injection failed must not be handed out; the next request tries
            // again from the start.
            binding.Instance = null;
            throw;
        }
        finally
        {
            binding.IsUnderConstruction = false;
            // Nested constructions have removed their own entries by now, even after an exception,
            // so the last one is this binding.
            Constructing.RemoveAt(Constructing.Count - 1);
        }
    }

    private object Construct(Type type, List<object> given)
    {
        var constructor = Injector.ConstructorOf(type);
        // Parameters are filled from left to right. Each takes the first given argument that fits
        // its type, and the container supplies the rest.
        var arguments = Array.ConvertAll(constructor.GetParameters(), parameter =>
        {
            var index = given.FindIndex(parameter.ParameterType.IsInstanceOfType);
            if (index < 0) return Supply(Dependency.Of(parameter, type));

            var argument = given[index];
            // Used up, so two parameters of the same type receive two given arguments in their
            // order.
            given.RemoveAt(index);
            return argument;
        });
        // Without the flag, an exception from the constructor would arrive wrapped in a
        // TargetInvocationException.
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, arguments, null);
    }

    private object ListOf(Dependency need, Type element)
    {
        // Unless the need is local, services from the containers above follow this container's
        // own.
        var services = ResolveAll(element, !need.IsLocal, need.Id);
        var array = Array.CreateInstance(element, services.Count);
        ((ICollection)services).CopyTo(array, 0);
        return need.Type.IsArray ? array : Activator.CreateInstance(typeof(List<>).MakeGenericType(element), [array])!;
    }

    private void EnterDescribed()
    {
        if (_described is not { } binding) return;

        // Cleared first, because Find below calls this method again and would otherwise recurse
        // without end.
        _described = null;
        // Only the first contract is checked, which after AsSelfAndInterfaces is the type itself.
        if (binding.OnlyIfUnbound && Find(binding.Contracts[0], binding.Id, false, out _) is not null) return;
        // Has to come before Enter, or the new binding would be removed along with the old ones.
        if (binding.Replaces) Remove(binding.Contracts[0], binding.Id);
        Enter(binding);
    }

    private void Enter(Binding binding)
    {
        _bindings.Add(binding);
        foreach (var contract in binding.Contracts)
        {
            if (!_byContract.TryGetValue((contract, binding.Id), out var list))
                _byContract[(contract, binding.Id)] = list = [];
            list.Add(binding);
        }
    }

    private void Remove(Type type, object? id)
    {
        if (!_byContract.TryGetValue((type, id), out var removed)) return;

        foreach (var binding in removed.ToArray())
        {
            // A binding that already has an instance can no longer be resolved, but stays in this
            // list so that its instance is still disposed with the container.
            if (binding.Instance is null) _bindings.Remove(binding);
            // The binding goes from the lists of its other contracts too, not only from that of
            // the replaced type.
            foreach (var contract in binding.Contracts)
            {
                var list = _byContract[(contract, id)];
                list.Remove(binding);
                if (list.Count == 0) _byContract.Remove((contract, id));
            }
        }
    }

    private InjectionException Missing(Type type, object? id, Type? owner)
    {
        var what = id is null ? type.Name : $"{type.Name} with id '{id}'";
        var who = owner is null ? "" : $", which {owner.Name} needs";
        return new InjectionException(IsDisposed
            ? $"A disposed container was asked for {what}{who}."
            : $"Nothing is bound as {what}{who}.");
    }

    private static string NamesOf(IEnumerable<Binding> bindings, string separator) =>
        string.Join(separator, bindings.Select(binding => binding.Concrete.Name));
}
