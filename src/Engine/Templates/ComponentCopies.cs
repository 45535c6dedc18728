namespace Grimhold.Engine;

/// <summary>Copies an object through one of its components, and returns that component's counterpart.</summary>
public static class ComponentCopies
{
    extension<T>(T template)
        where T : SceneComponent
    {
        public T Copy(SceneObject? parent = null, bool? active = null)
        {
            var copy = template.CopyAsTemplate();
            copy.Object.Enter(parent, active);
            return copy;
        }

        public T Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null)
        {
            var copy = template.CopyAsTemplate();
            copy.Object.EnterAt(position, rotation, parent, active: null);
            return copy;
        }

        /// <summary>The counterpart is picked before any hook runs, since a hook may remove or destroy it.</summary>
        internal T CopyAsTemplate() =>
            (T)template.Object.CopyAsTemplate().Components[template.Object.Components.IndexOf(template)];
    }
}
