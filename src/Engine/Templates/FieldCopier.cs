using System.Reflection;
using System.Reflection.Emit;

namespace Grimhold.Engine;

/// <summary>
/// Compiles the copying of some fields from one object to another. It is written in IL, because an expression
/// tree may not write to a read-only field.
/// </summary>
internal static class FieldCopier
{
    private static readonly MethodInfo CopyValue = typeof(ValueCopier).GetMethod(nameof(ValueCopier.Copy))!;

    public static Action<object, object> Compile(IReadOnlyCollection<FieldInfo> fields)
    {
        if (fields.Count == 0) return static (_, _) => { };

        // Without an owner it is compiled here and now; with one, only at its first call.
        var method = new DynamicMethod("Copy", null, [typeof(object), typeof(object)], restrictedSkipVisibility: true);
        var code = method.GetILGenerator();
        foreach (var field in fields)
        {
            Load(code, OpCodes.Ldarg_1, field.DeclaringType!);
            Load(code, OpCodes.Ldarg_0, field.DeclaringType!);
            code.Emit(OpCodes.Ldfld, field);
            if (ValueCopier.MayNeedCopy(field.FieldType))
            {
                if (field.FieldType.IsValueType) code.Emit(OpCodes.Box, field.FieldType);
                code.Emit(OpCodes.Call, CopyValue);
                code.Emit(OpCodes.Unbox_Any, field.FieldType);
            }

            code.Emit(OpCodes.Stfld, field);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<object, object>>();
    }

    private static void Load(ILGenerator code, OpCode argument, Type type)
    {
        code.Emit(argument);
        code.Emit(type.IsValueType ? OpCodes.Unbox : OpCodes.Castclass, type);
    }
}
