using System.Globalization;
using System.Reflection;
using System.Runtime.Loader;

namespace GaleFront.Harness;

/// <summary>
/// Runs code against fresh statics, by loading the game's assemblies once more into a context of their own. Libraries stay shared.
/// What a body captures is copied across: numbers, strings, enums, arrays and plain records.
/// </summary>
public static class Isolated
{
    /// <summary>Runs the body on a thread of its own. An error line that it does not expect fails it; see <see cref="ErrorWatch"/>.</summary>
    public static Task Run(Action body) => Run(RunWatched, body);

    /// <summary>Calls a static <paramref name="host"/> method with the body, both as their copies in a new context.</summary>
    public static Task Run<TBody>(Action<TBody> host, TBody body) where TBody : Delegate => Call(host, body);

    /// <summary>Calls any static method with any arguments, all as their copies in a new context.</summary>
    public static Task Call(Delegate host, params object[] arguments) => Task.Factory.StartNew(
        () =>
        {
            // The game writes numbers and picks its first language as the system does, and a test must not depend on that.
            CultureInfo.CurrentCulture = CultureInfo.CurrentUICulture = CultureInfo.InvariantCulture;
            new FreshContext().Call(host, arguments);
        },
        TaskCreationOptions.LongRunning);

    private static void RunWatched(Action body)
    {
        using var errors = new ErrorWatch();
        body();
        errors.ThrowIfAny();
    }

    internal sealed class FreshContext() : AssemblyLoadContext("Isolated")
    {
        private const BindingFlags AllFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

        /// <summary>Calls the copy of a static method with the copies of its arguments.</summary>
        public object? Call(Delegate method, params object?[] arguments) =>
            Twin(method.Method).Invoke(null, BindingFlags.DoNotWrapExceptions, null, [.. arguments.Select(Twin)], null);

        public MethodInfo Twin(MethodInfo method) =>
            (MethodInfo)Twin(method.DeclaringType!).Module.ResolveMethod(method.MetadataToken)!;

        public object? Twin(object? value)
        {
            if (value is Delegate function)
            {
                return Twin(function.Method).CreateDelegate(Twin(function.GetType()), Twin(function.Target));
            }

            if (value is null || Twin(value.GetType()) is var type && type == value.GetType())
            {
                return value;
            }

            if (type.IsEnum)
            {
                return Enum.ToObject(type, value);
            }

            if (value is Array items)
            {
                var copies = Array.CreateInstanceFromArrayType(type, items.Length);
                for (var i = 0; i < items.Length; i++)
                {
                    copies.SetValue(Twin(items.GetValue(i)), i);
                }

                return copies;
            }

            // A closure or a plain record. The compiler's cached lambdas point back at their closure, and are made again when needed.
            var copy = System.Runtime.CompilerServices.RuntimeHelpers.GetUninitializedObject(type);
            foreach (var field in value.GetType().GetFields(AllFields).Where(field => !field.Name.StartsWith("<>9", StringComparison.Ordinal)))
            {
                type.GetField(field.Name, AllFields)!.SetValue(copy, Twin(field.GetValue(value)));
            }

            return copy;
        }

        protected override Assembly? Load(AssemblyName name) =>
            IsOurs(name) ? LoadFromAssemblyPath(Path.Combine(AppContext.BaseDirectory, $"{name.Name}.dll")) : null;

        private static bool IsOurs(AssemblyName name) => name.Name!.StartsWith("GaleFront", StringComparison.OrdinalIgnoreCase);

        private Type Twin(Type type) =>
            type.IsArray ? Twin(type.GetElementType()!).MakeArrayType()
            : type.IsConstructedGenericType ? Twin(type.GetGenericTypeDefinition()).MakeGenericType([.. type.GenericTypeArguments.Select(Twin)])
            : IsOurs(type.Assembly.GetName()) ? LoadFromAssemblyName(type.Assembly.GetName()).GetType(type.FullName!, throwOnError: true)!
            : type;
    }
}
