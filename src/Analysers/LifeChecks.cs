/*
 * Warns where code tests an engine object for null in a way that skips the object's own operator.
 * At the start of each compilation it looks up the engine's base class and gathers the interfaces
 * that its subclasses implement. That set must be complete before the operation callback is
 * registered, as the callback only reads it. For each operation, Check asks FindTestedType what is
 * being tested, then reports one rule for engine classes and another for gathered interfaces.
 */
using System.Collections.Generic;
using System.Collections.Immutable;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Diagnostics;
using Microsoft.CodeAnalysis.Operations;

namespace Quenvar.Analysers;

/// <summary>
/// Finds null tests that take a destroyed engine object for a living one. Such an object equals null, as its operator says, but it is still there:
/// "?.", "??" and "is null" look at the bare reference and go on with something that is gone.
/// </summary>
[DiagnosticAnalyzer(LanguageNames.CSharp)]
public sealed class LifeChecks : DiagnosticAnalyzer
{
    static readonly DiagnosticDescriptor RawTest = new("QV0001", "Raw null test on an engine object",
        "'{0}' may be destroyed: use == null or if (x)", "Life", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    /// <summary>Interfaces have no such operator, so that even "==" looks at the bare reference.</summary>
    static readonly DiagnosticDescriptor InterfaceTest = new("QV0002", "Null test on an interface of components",
        "'{0}' is implemented by components: use IsAlive()", "Life", DiagnosticSeverity.Warning, isEnabledByDefault: true);

    /// <summary>
    /// Roslyn rejects a diagnostic whose descriptor is not listed here, so a new rule must be added
    /// too.
    /// </summary>
    public override ImmutableArray<DiagnosticDescriptor> SupportedDiagnostics => ImmutableArray.Create(RawTest, InterfaceTest);

    public override void Initialize(AnalysisContext context)
    {
        // Check may run on several threads at once; it shares only the set of interfaces, which no
        // longer changes by then.
        context.EnableConcurrentExecution();
        context.ConfigureGeneratedCodeAnalysis(GeneratedCodeAnalysisFlags.None);
        context.RegisterCompilationStartAction(start =>
        {
            // Without the base class in reach there is nothing to test, so no callback is
            // registered.
            if (start.Compilation.GetTypeByMetadataName("Quenvar.Engine.EngineObject") is not { } engineObject) return;
            var interfaces = new HashSet<ISymbol>(SymbolEqualityComparer.Default);
            CollectInterfaces(start.Compilation.Assembly.GlobalNamespace, engineObject, interfaces);
            // Walks only references with this prefix, which spares the framework's many types; the
            // compilation's own assembly is walked whatever its name.
            foreach (var assembly in start.Compilation.SourceModule.ReferencedAssemblySymbols)
                if (assembly.Name.StartsWith("Quenvar.")) CollectInterfaces(assembly.GlobalNamespace, engineObject, interfaces);
            // These kinds must match the arms of FindTestedType: a kind missing here never
            // arrives, and one missing there yields null.
            start.RegisterOperationAction(test => Check(test, engineObject, interfaces),
                OperationKind.ConditionalAccess, OperationKind.Coalesce, OperationKind.CoalesceAssignment, OperationKind.ConstantPattern,
                OperationKind.RecursivePattern, OperationKind.CaseClause, OperationKind.Binary);
        });
    }

    static void Check(OperationAnalysisContext test, INamedTypeSymbol engineObject, HashSet<ISymbol> interfaces)
    {
        if (FindTestedType(test.Operation) is not { } type) return;
        // Both sides use the original definition, so a test on IHolder<int> finds the gathered
        // IHolder<T>.
        if (InheritsFrom(type, engineObject)) Report(RawTest);
        else if (interfaces.Contains(type.OriginalDefinition)) Report(InterfaceTest);

        void Report(DiagnosticDescriptor rule) => test.ReportDiagnostic(Diagnostic.Create(rule, test.Operation.Syntax.GetLocation(), type.Name));
    }

    /// <summary>The type of what an operation compares with null; null if it compares nothing.</summary>
    static ITypeSymbol? FindTestedType(IOperation operation) => operation switch
    {
        IConditionalAccessOperation access => TypeOf(access.Operation),
        ICoalesceOperation coalesce => TypeOf(coalesce.Value),
        ICoalesceAssignmentOperation assignment => TypeOf(assignment.Target),
        IConstantPatternOperation pattern when IsNull(pattern.Value) => pattern.InputType,
        IRecursivePatternOperation pattern when SymbolEqualityComparer.Default.Equals(pattern.MatchedType, pattern.InputType) => pattern.InputType,
        ISingleValueCaseClauseOperation clause when IsNull(clause.Value) => ((ISwitchOperation)clause.Parent!.Parent!).Value.Type,
        IBinaryOperation { OperatorKind: BinaryOperatorKind.Equals or BinaryOperatorKind.NotEquals, OperatorMethod: null } comparison =>
            IsNull(comparison.RightOperand) ? TypeOf(comparison.LeftOperand)
            : IsNull(comparison.LeftOperand) ? TypeOf(comparison.RightOperand)
            : null,
        _ => null,
    };

    /// <summary>The type as it is written, before any silent conversion.</summary>
    static ITypeSymbol? TypeOf(IOperation value)
    {
        while (value is IConversionOperation { IsImplicit: true } conversion) value = conversion.Operand;
        // An explicit cast ends the loop: (object)door counts as object and is not reported.
        return value.Type;
    }

    /// <summary>
    /// Explicit casts are unwrapped here too, so door == (Door)null is still a null test.
    /// </summary>
    static bool IsNull(IOperation value)
    {
        while (value is IConversionOperation conversion) value = conversion.Operand;
        // HasValue tells a constant null from an operand that is no constant, whose Value is null
        // as well.
        return value.ConstantValue is { HasValue: true, Value: null };
    }

    static bool InheritsFrom(ITypeSymbol type, INamedTypeSymbol engineObject)
    {
        // A type parameter has no base type to climb, so its constraints decide; recursion also
        // follows T : U where U : Door.
        if (type is ITypeParameterSymbol parameter)
        {
            foreach (var constraint in parameter.ConstraintTypes)
                if (InheritsFrom(constraint, engineObject)) return true;
            return false;
        }
        // Starts at the type itself, so the base class counts as its own heir.
        for (ITypeSymbol? at = type; at is not null; at = at.BaseType)
            if (SymbolEqualityComparer.Default.Equals(at, engineObject)) return true;
        return false;
    }

    static void CollectInterfaces(INamespaceOrTypeSymbol scope, INamedTypeSymbol engineObject, HashSet<ISymbol> interfaces)
    {
        foreach (var member in scope.GetMembers())
        {
            // AllInterfaces includes those inherited from base classes and from other interfaces.
            if (member is INamedTypeSymbol type && InheritsFrom(type, engineObject))
                foreach (var implemented in type.AllInterfaces) interfaces.Add(implemented.OriginalDefinition);
            // Types are scopes as well, so this reaches nested classes, even inside types that are
            // no engine objects.
            if (member is INamespaceOrTypeSymbol inner) CollectInterfaces(inner, engineObject, interfaces);
        }
    }
}
