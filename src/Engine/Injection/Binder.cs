namespace Grimhold.Engine;

/// <summary>Describes one binding: <c>container.Bind&lt;Shop&gt;().AsSelfAndInterfaces().Eager();</c></summary>
public sealed class Binder<T> where T : notnull
{
    private readonly Binding _binding;

    internal Binder(Binding binding) => _binding = binding;

    /// <summary>Found under every interface of <typeparamref name="T"/>, but not under its own type.</summary>
    public Binder<T> AsInterfaces()
    {
        _binding.Contracts = typeof(T).GetInterfaces();
        return this;
    }

    /// <summary>Found under its own type and every interface; sources and dependants need this.</summary>
    public Binder<T> AsSelfAndInterfaces()
    {
        _binding.Contracts = [typeof(T), .. typeof(T).GetInterfaces()];
        return this;
    }

    /// <summary>The class that is constructed for it.</summary>
    public Binder<T> To<TConcrete>() where TConcrete : T
    {
        _binding.Concrete = typeof(TConcrete);
        return this;
    }

    /// <summary>An object that exists already. It is not injected, and disposed only if bound as disposable.</summary>
    public Binder<T> FromInstance(T instance)
    {
        ArgumentNullException.ThrowIfNull(instance);
        _binding.Concrete = instance.GetType();
        return Borrow(_ => instance);
    }

    /// <summary>Made by a function on first use, then injected and owned like a constructed service.</summary>
    public Binder<T> FromFactory(Func<Container, T> make)
    {
        _binding.Source = container => make(container);
        return this;
    }

    /// <summary>The asset under that key, or the one registered for the type.</summary>
    public Binder<T> FromAsset(string? key = null) => Borrow(_ => Assets.Get<T>(key ?? typeof(T).Name));

    /// <summary>The component of the type in the container's scene, hidden or not.</summary>
    public Binder<T> FromComponentInScene() => Borrow(container =>
        container.Scene.FindAll<SceneComponent>(includeInactive: true).Find(component => component is T)
        ?? throw new InjectionException($"The scene {container.Scene} has no {typeof(T).Name}."));

    /// <summary>A component on a new object that is named after it and lives as long as the container.</summary>
    public Binder<T> FromNewObject() => Borrow(container =>
    {
        var tree = SceneObject.Template(_binding.Concrete.Name);
        var component = tree.Add((SceneComponent)Activator.CreateInstance(_binding.Concrete)!);
        container.Own(tree);
        return component;
    });

    /// <summary>Taken from a container of its own, whose other bindings nobody outside can see.</summary>
    public Binder<T> FromSubContainer(Action<Container> install)
    {
        _binding.IsForwarded = true;
        return Borrow(container =>
        {
            var inner = container.CreateSubContainer();
            install(inner);
            return inner.ResolveLocal(typeof(T));
        });
    }

    /// <summary>Found only by those who ask with the same id.</summary>
    public Binder<T> WithId(object id)
    {
        _binding.Id = id;
        return this;
    }

    /// <summary>Created when the container starts, even if nobody asks for it.</summary>
    public Binder<T> Eager()
    {
        _binding.IsEager = true;
        return this;
    }

    /// <summary>Dropped if this container or one above already binds the type.</summary>
    public Binder<T> UnlessBound()
    {
        _binding.OnlyIfUnbound = true;
        return this;
    }

    /// <summary>Takes the place of this container's earlier bindings of the type.</summary>
    public Binder<T> Replace()
    {
        _binding.Replaces = true;
        return this;
    }

    /// <summary>Every scene's container gets an instance of its own.</summary>
    public Binder<T> CopyToScenes()
    {
        _binding.CopiesToScenes = true;
        return this;
    }

    private Binder<T> Borrow(Func<Container, object> source)
    {
        _binding.Source = source;
        _binding.IsBorrowed = true;
        return this;
    }
}
